import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, use, useMemo } from 'react';

import { ThemeContext } from '../../core/theme/ThemeContext';
import { DynamicStatusBar } from '../../ui';

/** For screens on a dark picture: in the light theme's colours their hints and links could not be read. */
export function DarkScene({ children }: { children: ReactNode }) {
  const { toggleTheme } = use(ThemeContext);
  const dark = useMemo(() => ({ currentTheme: 'dark' as const, toggleTheme }), [toggleTheme]);
  const focused = useIsFocused();
  return (
    <ThemeContext value={dark}>
      {focused && <DynamicStatusBar currentTheme="dark" />}
      {children}
    </ThemeContext>
  );
}
