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

/** Keeps still for whoever asked for less motion. `withTiming` and `withSpring` know that, styles in motion don't. */
export function MovingView({ style, motion, ...rest }: Props) {
  return <Animated.View {...rest} style={[style, !useReducedMotion() && motion]} />;
}
