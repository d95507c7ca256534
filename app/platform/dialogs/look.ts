import { createContext, useContext } from 'react';
import type { TextStyle } from 'react-native';

/** The platform layer knows no theme, so `DialogHost` is told how its views should look. */
export interface Look {
  backdrop: string;
  surface: string;
  /** Quiet buttons, fields and pressed rows on the surface. */
  control: string;
  border: string;
  text: string;
  hint: string;
  accent: string;
  danger: string;
  /** Text on the accent and on the danger colour. */
  onFill: string;
  dangerText: string;
  font: TextStyle;
  boldFont: TextStyle;
}

/** Pictures are judged against black in both themes. */
export const darkroom = {
  background: '#09090D',
  control: '#24242E',
  text: '#FFFFFF',
  hint: '#B4B4C2',
  shade: 'rgba(9, 9, 13, 0.64)',
  guide: 'rgba(255, 255, 255, 0.4)',
} as const;

export const LookContext = createContext<Look>({
  backdrop: darkroom.shade,
  surface: darkroom.background,
  control: darkroom.control,
  border: darkroom.control,
  text: darkroom.text,
  hint: darkroom.hint,
  accent: darkroom.text,
  danger: darkroom.text,
  onFill: darkroom.background,
  dangerText: darkroom.text,
  font: {},
  boldFont: { fontWeight: '600' },
});

export const useLook = () => useContext(LookContext);
