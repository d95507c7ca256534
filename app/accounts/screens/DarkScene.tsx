import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { DarkTheme } from '../../core/theme/DarkTheme';
import { DynamicStatusBar } from '../../ui';

/** For screens on a dark picture, where the light theme's hints and links would be unreadable. */
export function DarkScene({ children }: { children: ReactNode }) {
  const focused = useIsFocused();
  return (
    <DarkTheme>
      {focused && <DynamicStatusBar currentTheme="dark" />}
      {children}
    </DarkTheme>
  );
}
