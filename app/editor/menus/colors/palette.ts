import type { Gradient } from '../../model/backgrounds';

// prettier-ignore
const commonColors = [
  '#FFFFFF', '#000000', '#4CFF0B', '#3596f0', '#2644b3', '#5756d5', '#78c25e', '#78c8a6', '#fdcb5c', '#fd8d32',
  '#ee4956', '#d11769', '#a318ba', '#ee0c1d', '#ee858e', '#ffd2d3', '#ffdbb4', '#ffc382', '#d28f46', '#996439',
  '#432424', '#234a2a', '#2f698d', '#92979e', '#333333',
];

export const commonGradients: Gradient[] = [
  { start: '#ff9966', end: '#ff5e62', direction: 0 },
  { start: '#95ecb0', end: '#f3f98a', direction: 0 },
  { start: '#f12711', end: '#f5af19', direction: 0 },
  { start: '#23074d', end: '#cc5333', direction: 90 },
  { start: '#114357', end: '#F29492', direction: 45 },
  { start: '#00b09b', end: '#96c93d', direction: 0 },
  { start: '#c2e59c', end: '#64b3f4', direction: 45 },
  { start: '#8360c3', end: '#2ebf91', direction: 0 },
  { start: '#536976', end: '#292E49', direction: 0 },
  { start: '#f7ff00', end: '#db36a4', direction: 90 },
  { start: '#e9d362', end: '#333333', direction: 45 },
];

/** The user's recent colours come first. */
export const allColors = (recentColors: string[], count: number): string[] =>
  [...new Set([...recentColors, ...commonColors])].slice(0, count);
