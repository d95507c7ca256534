import { useMemo } from 'react';
import type { TextStyle } from 'react-native';

import type { FontKey } from '../core/theme/fonts';

/** A share of the card's width ("0.15W") or height ("-0.02H"), so that one layout fits every size. */
export type Share = `${number}${'W' | 'H'}`;

type InShares<Style> = {
  [Name in keyof Style]?: number extends Style[Name] ? Style[Name] | Share : Style[Name];
};

/** A style whose lengths may be shares of the card. */
export type SheetStyle = InShares<Omit<TextStyle, 'fontFamily'>> & { fontFamily?: FontKey };

export type Scaled<Sheet> = Sheet extends Share
  ? number
  : Sheet extends object
    ? { [Name in keyof Sheet]: Scaled<Sheet[Name]> }
    : Sheet;

/** Keeps a layout's literal types, so that the type of `scaleSheet` knows which lengths become numbers. */
export const defineSheet = <const Sheet extends Record<string, SheetStyle>>(sheet: Sheet): Sheet => sheet;

const SHARE = /^-?[\d.]+[WH]$/;

function scale(value: unknown, width: number, height: number): unknown {
  if (typeof value === 'string' && SHARE.test(value)) {
    return parseFloat(value) * (value.endsWith('W') ? width : height);
  }
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [name, scale(inner, width, height)]),
  );
}

/** Converts every share to points. */
export function scaleSheet<Sheet>(sheet: Sheet, width: number, height: number): Scaled<Sheet> {
  return scale(sheet, width, height) as Scaled<Sheet>;
}

export function useSheet<Sheet>(sheet: Sheet, width: number, height: number): Scaled<Sheet> {
  return useMemo(() => scaleSheet(sheet, width, height), [sheet, width, height]);
}
