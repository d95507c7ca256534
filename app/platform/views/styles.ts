import type { ViewStyle } from 'react-native';

/** For a view that cuts off what reaches past it, where a user can press something out there. */
export const clippedStyle: ViewStyle = { overflow: 'hidden' };

/** For a room and what stands in its middle, even if that is a little higher. Browsers scroll it then. */
export const roomAround: ViewStyle = { alignItems: 'center', justifyContent: 'center' };
export const inTheMiddle: ViewStyle = {};

/** For a view that keeps its layout while nobody may see or reach it. */
export const hiddenStyle: ViewStyle = { opacity: 0, pointerEvents: 'none' };

/** For a view that follows a finger or fades, so that nothing else is repainted. Phones do that by themselves. */
export const movingStyle: ViewStyle = {};

/** Keeps a drawing unmirrored on a right-to-left phone. */
export const leftToRight: { direction?: 'ltr' } = { direction: 'ltr' };
