import type { movingStyle as phoneStyle } from './movingStyle';

export const movingStyle = { willChange: 'transform' } as typeof phoneStyle;
