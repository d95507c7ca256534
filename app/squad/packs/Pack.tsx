import { StyleSheet, View } from 'react-native';

import type { FantasyCard } from '../../api/generated/squadFragments';
import { ShortCard } from '../../cards/ShortCard';
import { space } from '../../core/theme/metrics';
import { cardPrice, playerDescription } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { FlashList } from '../../platform/scrolling/FlashList';
import { PlayerPrice } from '../../players/list/PlayerPrice';
import { Button, idOf, Text } from '../../ui';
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
  return (
    <>
      <FlashList
        data={cards}
        keyExtractor={idOf}
        renderItem={({ item }) => <PackRow card={item} {...actions} />}
      />
      <Button
        size="giant"
        disabled={cards.length === 0}
        onPress={onQuickSell}
        style={useGoodsStyles().mainButton}
      >
        {tr('fantasySquad.sellAllFor', { coins: quickSellPrice })}
      </Button>
    </>
  );
}

function PackRow({ card, platform, onSell, onSendToSquad, onDetails }: RowActions & { card: FantasyCard }) {
  const { row, texts } = useGoodsStyles();
  return (
    <View testID="pack-card" style={row}>
      <ShortCard player={card} cardWidth={91} cardHeight={110} username fullAvatar />
      <View style={[texts, styles.facts]}>
        <Text category="s1" numberOfLines={2}>
          {card.player.name}
        </Text>
        <Text appearance="hint" style={styles.stats}>
          {playerDescription(card.player)}
        </Text>
        <PlayerPrice platform={platform} price={cardPrice(card, platform)} />
      </View>
      <View style={styles.buttons}>
        <Button size="tiny" appearance="outline" onPress={() => onSell(card)}>
          {tr('fantasySquad.buttonSell')}
        </Button>
        <Button size="tiny" onPress={() => onSendToSquad(card)}>
          {tr('fantasySquad.buttonSendToSquad')}
        </Button>
        <Button size="tiny" appearance="ghost" onPress={() => onDetails(card)}>
          {tr('fantasySquad.buttonPlayerDetails')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { alignItems: 'flex-start' },
  stats: { fontSize: 10, lineHeight: 14 },
  buttons: { width: '32%', gap: space(2) },
});
