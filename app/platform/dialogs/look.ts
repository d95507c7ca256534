import { createContext, useContext } from 'react';
import type { TextStyle } from 'react-native';

/** The dialogs' colours and fonts. `DialogHost` gets them from outside: this layer can't import the theme. */
export interface Look {
  backdrop: string;
  surface: string;
  /** Secondary buttons, fields and pressed rows. */
  control: string;
  border: string;
  text: string;
  hint: string;
  accent: string;
  danger: string;
  /** Text on the colours `accent` and `danger`. */
  onFill: string;
  dangerText: string;
  font: TextStyle;
  boldFont: TextStyle;
}

/** The cropper and the camera are black in both themes, so that the user sees a picture's true colours. */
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
