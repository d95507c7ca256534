/*
 * Shows the trades of a fantasy save for confirmation: the screen maps the trades it is given to
 * one row each, and a row puts the player's card beside the amounts that apply to it. The rows
 * compute no prices. They show an amount when it is defined and leave it out otherwise, so the
 * caller decides what appears. The confirm button sits below the scroll view and stays in reach
 * however long the list is.
 */
import { ScrollView, View } from 'react-native';

import { ShortCard } from '../../cards/ShortCard';
import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import type { Trade } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { Button, CoinsIcon, Icon, Text } from '../../ui';
import type { SquadCard } from '../model/squadCard';

interface Props {
  /**
   * At most one trade per player, because the player's id is the key of the row.
   */
  items: readonly Trade<SquadCard>[];
  onConfirm(): void;
}

/** Lists the sales, purchases and position changes of a save, card by card. */
export function FantasyTransaction({ items, onConfirm }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <ScrollView role="list" tabIndex={0}>
        {items.map((trade) => (
          <TradeRow key={trade.card.player.id} {...trade} />
        ))}
      </ScrollView>
      <Button size="giant" onPress={onConfirm} style={styles.confirm}>
        {tr('common.confirm')}
      </Button>
    </View>
  );
}

/**
 * The mark on the card follows the coins: a cross for a sale, a check mark for a purchase, none if
 * both amounts are 0 or undefined, as for a mere position change. If a trade had both, the sale
 * would win, in the icon as well as in the colour.
 */
function TradeRow({ card, sell, buy, boost, positionChange, fee }: Trade<SquadCard>) {
  const styles = useStyles();
  const white = useTheme()['text-control-color'];
  return (
    <View role="listitem" style={styles.row}>
      <View>
        <ShortCard
          player={card}
          cardWidth={91}
          cardHeight={110}
          hideAltPositions
          username
          fullAvatar
          showFirstOwner
        />
        {!!(sell || buy) && (
          <View style={[styles.mark, sell ? styles.sold : styles.bought]}>
            <Icon
              name={sell ? 'close-outline' : 'checkmark-outline'}
              width={16}
              height={16}
              tintColor={white}
            />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text category="s1" numberOfLines={1}>
          {card.player.name}
        </Text>
        <TransactionRecord title={tr('fantasySquad.sellFor')} value={sell} />
        <TransactionRecord title={tr('fantasySquad.buyFor')} value={buy} />
        <TransactionRecord title={tr('fantasySquad.includingBoost')} value={boost} />
        <TransactionRecord
          title={tr('fantasySquad.changePosition', { position: positionChange })}
          value={fee}
        />
      </View>
    </View>
  );
}

/**
 * One labelled amount. The row creates all four of these and relies on this component to drop
 * those that don't apply.
 */
function TransactionRecord({ title, value }: { title: string; value: number | undefined }) {
  const styles = useStyles();
  // Only undefined hides the line, so an amount of 0 is still shown. Rounding below is for display
  // alone: amounts of 10.4 and 10.4 read 10 and 10, though their sum of 20.8 would round to 21.
  if (value === undefined) return null;
  return (
    <View>
      <Text category="c1" appearance="hint">
        {title}
      </Text>
      <View style={styles.amount}>
        <Text category="s1">{Math.round(value)}</Text>
        {CoinsIcon({ width: 14, height: 14 })}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme['background-basic-color-1'] },
  row: {
    minHeight: 120,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(1),
    borderBottomWidth: 1,
    borderColor: theme['border-basic-color-2'],
  },
  mark: {
    position: 'absolute',
    top: 5,
    left: 64,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sold: { backgroundColor: theme['color-danger-default'] },
  bought: { backgroundColor: theme['color-success-default'] },
  texts: { flex: 1, gap: space(1) },
  amount: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  confirm: { margin: space(4) },
}));
