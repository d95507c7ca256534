import { StatusBar } from 'react-native';

const barStyles: Record<string, 'dark-content' | 'light-content'> = {
  light: 'dark-content',
  dark: 'light-content',
};

/** The bar has no colour of its own: the app draws from edge to edge, so the theme's background shows through. */
export function DynamicStatusBar({ currentTheme }: { currentTheme: string }) {
  return <StatusBar barStyle={barStyles[currentTheme] ?? 'default'} />;
}
