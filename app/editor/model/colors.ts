import { Skia } from '@shopify/react-native-skia';

const twoDigits = (part: number) =>
  Math.round(part * 255)
    .toString(16)
    .padStart(2, '0');

/** Any colour as #rrggbb, without its alpha. */
export const sixDigits = (color: string): string =>
  `#${Array.from(Skia.Color(color).slice(0, 3), twoDigits).join('')}`;

/** The colour as #rrggbbaa. `alpha`, from 0 to 1, replaces the colour's own. */
export const withAlpha = (color: string, alpha: number): string => sixDigits(color) + twoDigits(alpha);

/** Compares the colours, not their notation: "red" equals "#FF0000". */
export const isSameColor = (one: string, other: string): boolean =>
  withAlpha(one, alphaOf(one)) === withAlpha(other, alphaOf(other));

export const alphaOf = (color: string): number => Skia.Color(color)[3]!;

/** The perceived brightness, from 0 (black) to 1 (white). */
export function lightnessOf(color: string): number {
  const [red, green, blue] = Skia.Color(color);
  return 0.299 * red! + 0.587 * green! + 0.114 * blue!;
}

/** Black or white, whichever can be seen on this colour. */
export const markOn = (color: string): string => (lightnessOf(color) > 186 / 255 ? 'black' : 'white');

/** An opaque colour as #RRGGBB, any other as #RRGGBBAA. */
export const pickedColor = (hex: string): string => hex.toUpperCase().replace(/^(#.{6})FF$/, '$1');
