import type { TextStyle } from 'react-native';

// The font family sets the weight: a bold `fontWeight` on top of a bold font would be too bold.
export const textStyle = {
  headline: { fontFamily: 'opensans-bold', fontWeight: 'normal' },
  subtitle: { fontFamily: 'opensans-semibold', fontWeight: 'normal' },
  paragraph: { fontFamily: 'opensans-regular', fontWeight: 'normal' },
  caption1: { fontFamily: 'opensans-regular', fontWeight: 'normal' },
  button: {},
} as const satisfies Record<string, TextStyle>;

/**
 * The style of a text with a line height below that of its font. iOS centres letters vertically only in high
 * lines. So the line is high, and negative margins reduce its height again.
 */
export function lowLine(fontSize: number, lineHeight = fontSize): TextStyle {
  const drawnHeight = 1.4 * fontSize;
  return { fontSize, lineHeight: drawnHeight, marginVertical: (lineHeight - drawnHeight) / 2 };
}
