import { useMemo } from 'react';

import { DialogHost } from '../../platform/dialogs/DialogHost';
import type { Look } from '../../platform/dialogs/look';
import { useTheme } from './ThemeContext';

export function useThemedLook(): Look {
  const theme = useTheme();
  return useMemo<Look>(
    () => ({
      backdrop: theme['background-backdrop-color'],
      surface: theme['background-basic-color-2'],
      control: theme['background-basic-color-4'],
      border: theme['border-basic-color-3'],
      text: theme['text-basic-color'],
      hint: theme['text-hint-color'],
      accent: theme['color-primary-default'],
      danger: theme['color-danger-default'],
      onFill: theme['text-control-color'],
      dangerText: theme['text-danger-color'],
      font: { fontFamily: 'opensans-regular' },
      boldFont: { fontFamily: 'opensans-semibold' },
    }),
    [theme],
  );
}

/** Renders the platform layer's dialogs in the app's theme. Mounted once, at the root. */
export function PlatformHost() {
  return <DialogHost look={useThemedLook()} />;
}
