import { type ReactNode, use, useMemo } from 'react';

import { ThemeContext } from './ThemeContext';

/** For what stands on a dark ground in both themes. */
export function DarkTheme({ children }: { children: ReactNode }) {
  const { toggleTheme } = use(ThemeContext);
  const dark = useMemo(() => ({ currentTheme: 'dark' as const, toggleTheme }), [toggleTheme]);
  return <ThemeContext value={dark}>{children}</ThemeContext>;
}
