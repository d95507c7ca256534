import type { TextStyle } from 'react-native';

// The weight comes from the family: a bold weight on top of a bold file is drawn doubly bold.
export const textStyle = {
  headline: { fontFamily: 'opensans-bold', fontWeight: 'normal' },
  subtitle: { fontFamily: 'opensans-semibold', fontWeight: 'normal' },
  paragraph: { fontFamily: 'opensans-regular', fontWeight: 'normal' },
  caption1: { fontFamily: 'opensans-regular', fontWeight: 'normal' },
  button: {},
} as const satisfies Record<string, TextStyle>;
