/*
 * Shows one player's card growing on a black page amid confetti, then closes the page. The
 * container takes the player from the route and runs the closing timer. The inner component starts
 * a clock when it mounts, and both the card's growth and the confetti are computed from that
 * clock, so they stay in step.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import type { PlayerListShort } from '../../../api/generated/playerFragments';
import { RegularCard } from '../../../cards/RegularCard';
import type { ScreenProps } from '../../../core/navigation/feature';
import { close } from '../../../core/navigation/navigate';
import { Confetti } from './Confetti';
import { confettiColors } from './confettiFlight';

const SHOWN_MS = 6000;
const CARD_DELAY_MS = 1500;
const CARD_GROWTH_MS = 900;

/** Reveals the best card of a pack, and closes by itself. */
export function BestPackPlayerContainer({ navigation, route }: ScreenProps<'bestPackPlayer'>) {
  const player = route.params?.player;
  // Without a player there is nothing to show, so the page closes as soon as the timer can fire.
  const lifeMs = player ? SHOWN_MS : 0;
  useEffect(() => {
    const timer = setTimeout(() => close(navigation, route), lifeMs);
    return () => clearTimeout(timer);
  }, [navigation, route, lifeMs]);

  return <View style={styles.page}>{player && <BestPackPlayer player={player} />}</View>;
}

function BestPackPlayer({ player }: { player: PlayerListShort }) {
  const width = 0.6 * useWindowDimensions().width;
  const clock = useSharedValue(0);
  // The target equals the duration and the easing is linear, so the value is the elapsed time in
  // milliseconds. Another easing would shift both the card and the confetti.
  useEffect(() => clock.set(withTiming(SHOWN_MS, { duration: SHOWN_MS, easing: Easing.linear })), [clock]);
  const growth = useAnimatedStyle(() => {
    // At 1950 ms the share is (1950 - 1500) / 900 = 0.5, which eases to 0.75. The clamp keeps the
    // card invisible until the delay is over and at full size after its growth.
    const share = Math.min(1, Math.max(0, (clock.get() - CARD_DELAY_MS) / CARD_GROWTH_MS));
    const eased = 1 - (1 - share) ** 2;
    return { opacity: eased, transform: [{ scale: eased }] };
  });

  return (
    <>
      <Animated.View testID="revealed-card" style={growth}>
        <RegularCard
          player={player}
          width={width}
          height={1.397 * width}
          showFirstOwner
          alignCenter
          hideAltPositions
        />
      </Animated.View>
      <Confetti colors={confettiColors(player.playerVersion)} clock={clock} />
    </>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: 'black',
  },
});
