import { type ReactNode, use, useMemo } from 'react';

import { ThemeContext } from './ThemeContext';

/** Gives its children the dark theme, for content on a background that is dark in both themes. */
export function DarkTheme({ children }: { children: ReactNode }) {
  const { toggleTheme } = use(ThemeContext);
  const dark = useMemo(() => ({ currentTheme: 'dark' as const, toggleTheme }), [toggleTheme]);
  return <ThemeContext value={dark}>{children}</ThemeContext>;
}
