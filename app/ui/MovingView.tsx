import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import Animated, {
  type CSSAnimationProperties,
  type CSSTransitionProperties,
  useReducedMotion,
} from 'react-native-reanimated';

interface Props extends Omit<ViewProps, 'style'> {
  style?: StyleProp<ViewStyle>;
  motion: CSSAnimationProperties | CSSTransitionProperties | false | undefined;
}

/** Stands still if the user prefers reduced motion. `withTiming` checks that itself, CSS animations don't. */
export function MovingView({ style, motion, ...rest }: Props) {
  return <Animated.View {...rest} style={[style, !useReducedMotion() && motion]} />;
}
