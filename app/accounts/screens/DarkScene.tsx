import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { DarkTheme } from '../../core/theme/DarkTheme';
import { DynamicStatusBar } from '../../ui';

/** For screens on a dark picture: in the light theme's colours their hints and links could not be read. */
export function DarkScene({ children }: { children: ReactNode }) {
  const focused = useIsFocused();
  return (
    <DarkTheme>
      {focused && <DynamicStatusBar currentTheme="dark" />}
      {children}
    </DarkTheme>
  );
}
