import { createContext, use } from 'react';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { resolvedThemes, type Theme, type ThemeChoice, type ThemeName } from './themes';

export interface ThemeContextType {
  currentTheme: ThemeName;
  /** Whether the app follows the device's theme. */
  followsDevice?: boolean;
  toggleTheme(choice: ThemeChoice): void;
}

export const ThemeContext = createContext<ThemeContextType>({ currentTheme: 'light', toggleTheme() {} });

export function useTheme(): Theme {
  return resolvedThemes[use(ThemeContext).currentTheme];
}

/** Creates a hook that returns a style sheet in the theme's colours. Each theme's sheet is built once. */
export function makeStyles<const Styles extends Record<string, ViewStyle | TextStyle | ImageStyle>>(
  build: (theme: Theme) => Styles,
): () => Styles {
  const sheets: Partial<Record<ThemeName, Styles>> = {};
  return function useStyles() {
    const { currentTheme } = use(ThemeContext);
    return (sheets[currentTheme] ??= StyleSheet.create(
      build(resolvedThemes[currentTheme]) as never,
    ) as Styles);
  };
}
