import { createContext, type PropsWithChildren, use, useMemo } from 'react';

import { ThemeContext } from '../core/theme/ThemeContext';
import { appInfo } from '../platform/device/appInfo';

interface TourOverlay {
  backdropColor: string;
  verticalOffset: number;
  stopOnOutsideClick: boolean;
}

export const TourOverlayContext = createContext<TourOverlay | undefined>(undefined);

const backdropColors = { light: 'rgba(0, 0, 0, 0.4)', dark: 'rgba(128, 128, 128, 0.4)' };

/** Tells guided tours how their overlay looks. There are no tours yet. */
export function TourProvider({ children }: PropsWithChildren) {
  const { currentTheme } = use(ThemeContext);
  const overlay = useMemo(
    () => ({
      backdropColor: backdropColors[currentTheme],
      verticalOffset: appInfo.system === 'android' ? 30 : 0,
      stopOnOutsideClick: true,
    }),
    [currentTheme],
  );
  return <TourOverlayContext value={overlay}>{children}</TourOverlayContext>;
}
