/*
 * Wraps a card that the parent has rendered and lays small marks over it. The marks are positioned
 * absolutely, and the chemistry and new-card marks scale with the card. Each depends on its own
 * condition, so a card can carry all of them or none.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import newCardMark from '../../assets/images/source/icon-orange-cross.png';
import { PlayerChemistry } from '../../cards/slots/PlayerChemistry';
import { radius, space } from '../../core/theme/metrics';
import { formatPrice } from '../../i18n/numbers';
import { Icon, Picture, Text } from '../../ui';
import type { SquadCard } from '../model/squadCard';
import type { CardSize } from './pitchLayout';

interface MarkedCardProps extends CardSize {
  card: SquadCard;
  showChemistry: boolean;
  /**
   * Zero means that there is nothing to report and hides the badge. A positive number is a gain, a
   * negative one a loss.
   */
  priceDifference: number;
  /** The card itself, rendered by the parent. */
  children: ReactNode;
}

/** A card on the pitch with its chemistry, its gain or loss, and a mark if it is new. */
export function MarkedCard({
  card,
  cardWidth,
  cardHeight,
  showChemistry,
  priceDifference,
  children,
}: MarkedCardProps) {
  // Both sides are shares of the card's width, which makes the box square: on a card 100 wide,
  // 0.21 gives 21 by 21. `as const` keeps the type of `position` narrow enough for a style.
  const square = (share: number) =>
    ({ position: 'absolute', width: share * cardWidth, height: share * cardWidth }) as const;
  // The children come first, so that the marks are painted on top of the card.
  return (
    <View style={[styles.card, { width: cardWidth, height: cardHeight }]}>
      {children}
      {showChemistry && (
        <PlayerChemistry
          value={card.chemistry ?? 0}
          wrongPosition={card.wrongPosition}
          style={[square(0.21), { bottom: 0.035 * cardHeight, left: 0.14 * cardWidth }]}
        />
      )}
      {priceDifference !== 0 && <PriceDifferent value={priceDifference} />}
      {card.temp && (
        <Picture
          source={newCardMark}
          style={[square(0.23), { top: 0.12 * cardWidth, right: 0.01 * cardWidth }]}
        />
      )}
    </View>
  );
}

function PriceDifferent({ value }: { value: number }) {
  // The parent leaves out a difference of zero, so a value that isn't positive is a loss here.
  const rose = value > 0;
  const color = rose ? '#64D375' : '#FF1975';
  // Only the plus sign is added here. The sign of a loss is left to `formatPrice`.
  return (
    <View style={styles.difference}>
      <Text category={rose ? 'c2' : 'label'} style={[styles.amount, { color }]}>
        {(rose ? '+' : '') + formatPrice(value)}
      </Text>
      <Icon name={rose ? 'arrow-up' : 'arrow-down'} width={15} height={15} tintColor={color} />
    </View>
  );
}

/**
 * The price badge has no left or right, so the card's `alignItems` centres it. Its negative top
 * lets it stick out 5 points above the card.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  // Has its own background, because it lies over cards, grass and the light theme's bench.
  difference: {
    position: 'absolute',
    top: -5,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space(1.5),
    borderRadius: radius.small,
    backgroundColor: '#0C1016E6',
  },
  amount: { fontSize: 10 },
});
