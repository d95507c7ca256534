import { View } from 'react-native';

import type { FantasyCard } from '../../api/generated/squadFragments';
import { ShortCard } from '../../cards/ShortCard';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { cardPrice, playerDescription } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { FlashList } from '../../platform/scrolling/FlashList';
import { PlayerPrice } from '../../players/list/PlayerPrice';
import { Button, Empty, idOf, Text } from '../../ui';
import { useGoodsStyles } from './GoodsRow';

interface RowActions {
  platform: string;
  onSell(card: FantasyCard): void;
  onSendToSquad(card: FantasyCard): void;
  onDetails(card: FantasyCard): void;
}

interface Props extends RowActions {
  cards: FantasyCard[];
  quickSellPrice: number;
  onQuickSell(): void;
}

export function Pack({ cards, quickSellPrice, onQuickSell, ...actions }: Props) {
  const { mainButton } = useGoodsStyles();
  if (cards.length === 0) {
    return (
      <Empty
        sign="gift-outline"
        title={tr('fantasySquad.noCards.title')}
        subtitle={tr('fantasySquad.noCards.subtitle')}
      />
    );
  }
  return (
    <>
      <FlashList
        data={cards}
        keyExtractor={idOf}
        getItemType={(_, index) => (index === 0 ? 'best' : 'other')}
        renderItem={({ item, index }) => <PackRow card={item} best={index === 0} {...actions} />}
      />
      <Button size="giant" status="basic" onPress={onQuickSell} style={mainButton}>
        {tr('fantasySquad.sellAllFor', { coins: quickSellPrice })}
      </Button>
    </>
  );
}

interface RowProps extends RowActions {
  card: FantasyCard;
  /** Leads the others: larger, and with the one filled button. */
  best: boolean;
}

function PackRow({ card, best, platform, onSell, onSendToSquad, onDetails }: RowProps) {
  const { row } = useGoodsStyles();
  const styles = useStyles();
  const cardHeight = best ? 180 : 110;
  return (
    <View testID="pack-card" style={[row, best && styles.best]}>
      {/* A card stands in a box that is wider than itself. */}
      <View style={{ marginHorizontal: -0.1 * cardHeight }}>
        <ShortCard
          player={card}
          cardWidth={cardHeight * (91 / 110)}
          cardHeight={cardHeight}
          username
          fullAvatar
        />
      </View>
      <View style={[styles.side, best && styles.bestSide]}>
        <View style={[styles.facts, !best && styles.fill]}>
          <Text category={best ? 'h6' : 's1'} numberOfLines={2}>
            {card.player.name}
          </Text>
          <Text appearance="hint" style={styles.stats}>
            {playerDescription(card.player)}
          </Text>
          <PlayerPrice platform={platform} price={cardPrice(card, platform)} />
        </View>
        <View style={[styles.buttons, !best && styles.column]}>
          <Button {...button} appearance="outline" status="basic" onPress={() => onSell(card)}>
            {tr('fantasySquad.buttonSell')}
          </Button>
          <Button {...button} appearance={best ? 'filled' : 'outline'} onPress={() => onSendToSquad(card)}>
            {tr('fantasySquad.buttonSendToSquad')}
          </Button>
          <Button {...button} appearance="ghost" onPress={() => onDetails(card)}>
            {tr('fantasySquad.buttonPlayerDetails')}
          </Button>
        </View>
      </View>
    </View>
  );
}

// Narrow, or "Ins Team senden" takes two lines.
const button = { size: 'tiny', style: { paddingHorizontal: space(1) } } as const;

const useStyles = makeStyles((theme) => ({
  best: { height: 220, backgroundColor: theme['background-basic-color-2'] },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space(2), marginLeft: space(1) },
  bestSide: { flexDirection: 'column', alignItems: 'stretch', gap: space(3), marginLeft: space(2) },
  fill: { flex: 1 },
  facts: { alignItems: 'flex-start', gap: space(1) },
  stats: { fontSize: 10, lineHeight: 14 },
  buttons: { gap: space(2) },
  column: { width: 116 },
}));
