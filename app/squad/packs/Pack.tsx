/*
 * Lists the cards that the user still has to place or sell, above a button that sells all of them.
 * It keeps no state: cards, total and handlers come in as props, and a tap in a row calls back
 * with that row's card. Without cards, a placeholder replaces both the list and the button.
 */
import { StyleSheet, View } from 'react-native';

import type { FantasyCard } from '../../api/generated/squadFragments';
import { ShortCard } from '../../cards/ShortCard';
import { space } from '../../core/theme/metrics';
import { cardPrice, playerDescription } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { FlashList } from '../../platform/scrolling/FlashList';
import { PlayerPrice } from '../../players/list/PlayerPrice';
import { Button, Empty, idOf, Text } from '../../ui';
import { useGoodsStyles } from './GoodsRow';

/**
 * What a row needs besides its card. `Pack` collects these props in `actions` and passes them on
 * unchanged.
 */
interface RowActions {
  platform: string;
  onSell(card: FantasyCard): void;
  onSendToSquad(card: FantasyCard): void;
  onDetails(card: FantasyCard): void;
}

interface Props extends RowActions {
  cards: FantasyCard[];
  /**
   * The total for all of `cards`. The caller computes it, so it has to be updated together with
   * them.
   */
  quickSellPrice: number;
  onQuickSell(): void;
}

export function Pack({ cards, quickSellPrice, onQuickSell, ...actions }: Props) {
  // Stays above the early return, because the list can become empty between two renders and React
  // needs the same hooks in each.
  const { mainButton } = useGoodsStyles();
  if (cards.length === 0) {
    return (
      <Empty
        icon="gift-outline"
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
        renderItem={({ item }) => <PackRow card={item} {...actions} />}
      />
      <Button size="giant" onPress={onQuickSell} style={mainButton}>
        {tr('fantasySquad.sellAllFor', { coins: quickSellPrice })}
      </Button>
    </>
  );
}

function PackRow({ card, platform, onSell, onSendToSquad, onDetails }: RowActions & { card: FantasyCard }) {
  const { row } = useGoodsStyles();
  return (
    <View testID="pack-card" style={row}>
      {/* The card's box is wider than the card itself. */}
      <View style={styles.card}>
        <ShortCard player={card} cardWidth={91} cardHeight={110} username fullAvatar />
      </View>
      <View style={styles.facts}>
        <Text category="s1" numberOfLines={2}>
          {card.player.name}
        </Text>
        <Text appearance="hint" style={styles.stats}>
          {playerDescription(card.player)}
        </Text>
        <PlayerPrice platform={platform} price={cardPrice(card, platform)} />
      </View>
      <View style={styles.buttons}>
        <Button {...button} appearance="outline" status="basic" onPress={() => onSell(card)}>
          {tr('fantasySquad.buttonSell')}
        </Button>
        <Button {...button} appearance="outline" onPress={() => onSendToSquad(card)}>
          {tr('fantasySquad.buttonSendToSquad')}
        </Button>
        <Button {...button} appearance="ghost" onPress={() => onDetails(card)}>
          {tr('fantasySquad.buttonPlayerDetails')}
        </Button>
      </View>
    </View>
  );
}

// Narrow padding, or "Ins Team senden" would wrap.
const button = { size: 'tiny', style: { paddingHorizontal: space(1) } } as const;

/**
 * The negative margins take 22 off the width that the card's box claims in the row. `facts` starts
 * at 118 and grows into spare room, while only `buttons` may shrink below its 45% on a narrow
 * screen.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: -11 },
  // As wide as the stats, which never wrap.
  facts: { flexBasis: 118, flexGrow: 1, alignItems: 'flex-start' },
  stats: { fontSize: 10, lineHeight: 14 },
  buttons: { width: '45%', flexShrink: 1, gap: space(2) },
});
