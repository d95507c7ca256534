import type { ViewStyle } from 'react-native';

/** For a view that keeps its layout while nobody may see or reach it. */
export const hiddenStyle: ViewStyle = { opacity: 0, pointerEvents: 'none' };
