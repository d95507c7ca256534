import type { ViewStyle } from 'react-native';

/** For a view that clips its content, if the clipped part contains controls. */
export const clippedStyle: ViewStyle = { overflow: 'hidden' };

/** For a parent of centred content (`inTheMiddle`). In the browser it scrolls if the content is too high. */
export const roomAround: ViewStyle = { alignItems: 'center', justifyContent: 'center' };
export const inTheMiddle: ViewStyle = {};

/** For a view that keeps its layout but is invisible and can't be pressed or focused. */
export const hiddenStyle: ViewStyle = { opacity: 0, pointerEvents: 'none' };

/** For a view that moves or fades, so that the browser doesn't repaint anything else. */
export const movingStyle: ViewStyle = {};

/** For drawings that must not be mirrored on a phone with a right-to-left language. */
export const leftToRight: { direction?: 'ltr' } = { direction: 'ltr' };
