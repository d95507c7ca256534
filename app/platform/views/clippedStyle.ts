import type { ViewStyle } from 'react-native';

/** For a view that cuts off what reaches past it, where a user can press something out there. */
export const clippedStyle: ViewStyle = { overflow: 'hidden' };
