import type { ViewStyle } from 'react-native';

/** For a view that follows a finger, so that moving it repaints nothing. Phones do that by themselves. */
export const movingStyle: ViewStyle = {};
