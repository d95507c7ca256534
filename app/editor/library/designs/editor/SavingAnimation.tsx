/*
 * Shows a bouncing ball while a save is running and a check mark on a disc once it is completed.
 * The parent switches between the two with `completed`, which also changes the label for screen
 * readers. The sizes derive from the window's width.
 */
import { useWindowDimensions, View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';

import { makeStyles, useTheme } from '../../../../core/theme/ThemeContext';
import { tr } from '../../../../i18n/tr';
import { Icon, MovingView } from '../../../../ui';
import { BouncingBall } from '../../../../ui/placeholders/BouncingBall';

/**
 * Grows past the final size and settles back: scale 1.1 is reached at 70% of 400 ms, which is 280
 * ms. Without an iteration count it plays once.
 */
const pop: CSSAnimationProperties = {
  animationName: {
    from: { transform: [{ scale: 0.3 }] },
    '70%': { transform: [{ scale: 1.1 }] },
    to: { transform: [{ scale: 1 }] },
  },
  animationDuration: 400,
};

/**
 * Each round ends fully transparent, so the jump from scale 2.2 back to 1 is not seen as a
 * shrinking disc.
 */
const ripple: CSSAnimationProperties = {
  animationName: {
    from: { opacity: 0.5, transform: [{ scale: 1 }] },
    to: { opacity: 0, transform: [{ scale: 2.2 }] },
  },
  animationDuration: 1400,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-out',
};

export function SavingAnimation({ completed }: { completed: boolean }) {
  const styles = useStyles();
  const theme = useTheme();
  // In a window 400 wide, `side` is 320, the disc 128, the check mark 89.6 and the ball 192.
  const side = 0.8 * useWindowDimensions().width;
  // A radius beyond half the disc's width still gives a circle, so `side` need not be halved.
  const disc = { width: 0.4 * side, height: 0.4 * side, borderRadius: side };
  // The ripple comes first and is therefore painted under the disc that pops up. Both are
  // positioned absolutely in a stage that centres its children, so they share one centre and the
  // ripple spreads evenly around the disc.
  return (
    <View
      accessible
      role="status"
      aria-label={tr(completed ? 'common.done' : 'common.loading')}
      style={styles.stage}
    >
      {completed ? (
        <>
          <MovingView style={[styles.disc, disc]} motion={ripple} />
          <MovingView style={[styles.disc, disc]} motion={pop}>
            <Icon
              name="checkmark-outline"
              width={0.28 * side}
              height={0.28 * side}
              tintColor={theme['text-control-color']}
            />
          </MovingView>
        </>
      ) : (
        <BouncingBall size={0.6 * side} />
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => {
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  return {
    stage: { ...centred, flex: 1 },
    disc: { ...centred, position: 'absolute', backgroundColor: theme['color-primary-default'] },
  };
});
