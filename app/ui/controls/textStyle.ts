import type { TextStyle } from 'react-native';

// The weight comes from the family: a bold weight on top of a bold file is drawn doubly bold.
export const textStyle = {
  headline: { fontFamily: 'opensans-bold', fontWeight: 'normal' },
  subtitle: { fontFamily: 'opensans-semibold', fontWeight: 'normal' },
  paragraph: { fontFamily: 'opensans-regular', fontWeight: 'normal' },
  caption1: { fontFamily: 'opensans-regular', fontWeight: 'normal' },
  button: {},
} as const satisfies Record<string, TextStyle>;

/**
 * The style of a text whose line is lower than its font. iOS sets letters in the middle of high lines only: this one is
 * high, and its margins give the room back.
 */
export function lowLine(fontSize: number, lineHeight = fontSize): TextStyle {
  const drawn = 1.4 * fontSize;
  return { fontSize, lineHeight: drawn, marginVertical: (lineHeight - drawn) / 2 };
}
