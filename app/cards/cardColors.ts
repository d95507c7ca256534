import { CardGeneration } from '../game/enums';
import type { CardVersion } from './cardRecords';

/** The app's own chemistry style. Its icon is the logo, which keeps its colours. */
export const OWN_CHEMISTRY_STYLE = 'Kovira';

/** The colour of a face that the user has turned into a silhouette. */
export const SILHOUETTE = '#808080';

export type CardColors = ReturnType<typeof cardColors>;

/** A design's colours. Missing ones default to its text colour. */
export function cardColors(version: CardVersion) {
  const text = version.textColor || 'black';
  return {
    text,
    top: version.topTextColor || text,
    lines: version.linesColor || text,
    tinyText: version.tinyCardTextColor || text,
    tinyTop: version.tinyCardTopTextColor || text,
    bar: version.barColor || undefined,
  };
}

export function chemistryTint(style: string, color: string): string | undefined {
  return style === OWN_CHEMISTRY_STYLE ? undefined : color;
}

/** Gradient stops in the bar colour. Only #RRGGBB can be followed by alpha digits: others give none. */
export function barStops(barColor: string | null | undefined, alphas: readonly string[]): string[] {
  const opaque = barColor?.match(/^#[\da-f]{6}/i)?.[0];
  return opaque ? alphas.map((alpha) => opaque + alpha) : [];
}

/** The gradient that the face editor lays over a face, from its top to its bottom. */
export function cardImageOverlayColors(version: Pick<CardVersion, 'barColor' | 'generation'>): string[] {
  return barStops(
    version.barColor,
    version.generation === CardGeneration.EAFC
      ? ['00', '00', '00', '00', '10', '10', '50', '50', 'D0', '90', '30']
      : ['00', '00', '10', '40', 'D0', 'F0', 'E0', '70'],
  );
}

/** The sepia of icon cards. */
// prettier-ignore
export const legendFilterMatrix: readonly number[] = [
  0.393, 0.769, 0.189, 0, 0,
  0.349, 0.686, 0.168, 0, 0,
  0.272, 0.534, 0.131, 0, 0,
  0,     0,     0,     1, 0,
];
