import { CardGeneration } from '../game/enums.ts';
import { type BySeason, entryOf, factsOf } from '../game/seasons.ts';
import type { CardPlayer } from './cardRecords.ts';

export type ClassicSeason = '10' | '11' | '12' | '13' | '14' | '15' | '16' | '17' | '18';

interface LayoutChoice {
  layout: ClassicSeason | '19-23' | '24' | '25';
  /** The padding around the regular and the short card, as a share of the card's height. */
  regularPadding?: number;
  shortPadding?: number;
  /** A small card uses the same art as a large one. */
  oneArt?: true;
}

interface SeasonLayout extends LayoutChoice {
  /** Width over height of the art of the regular and the short card. */
  regularRatio: number;
  shortRatio: number;
  /** How wide the editors make its pictures. */
  width: number;
  /** The width of a square face, as a share of the card's. Without it, `facePlacement.ts` decides. */
  face?: number;
  /** The height of any other face, which is as wide as the card, as a share of the width. */
  tallFace?: number;
  /** Where the rating begins on a custom card, as a share of the height. */
  ratingLeft?: number;
}

const classic = { width: 200, face: 0.6 };
const from19To24 = { regularRatio: 644 / 900, shortRatio: 400 / 471, width: 644 };

/** Seasons that look alike share a layout. A new layout is a folder beside this file. */
// prettier-ignore
const seasonLayouts: BySeason<SeasonLayout> = {
  '10': { ...classic, layout: '10', regularRatio: 95 / 144,  shortRatio: 95 / 144 },
  '11': { ...classic, layout: '11', regularRatio: 183 / 248, shortRatio: 64 / 91,   regularPadding: 0.04, shortPadding: 0.08 },
  '12': { ...classic, layout: '12', regularRatio: 183 / 248, shortRatio: 114 / 163, regularPadding: 0.04, shortPadding: 0.08, face: 0.5 },
  '13': { ...classic, layout: '13', regularRatio: 183 / 248, shortRatio: 67 / 91,   regularPadding: 0.04, shortPadding: 0.14 },
  '14': { ...classic, layout: '14', regularRatio: 190 / 289, shortRatio: 111 / 140, regularPadding: 0.08, shortPadding: 0.13, face: 0.5 },
  '15': { ...classic, layout: '15', regularRatio: 27 / 40,   shortRatio: 80 / 97,   regularPadding: 0.1,  shortPadding: 0.13 },
  '16': { ...classic, layout: '16', regularRatio: 190 / 287, shortRatio: 139 / 177, regularPadding: 0.08, shortPadding: 0.1 },
  '17': { ...classic, layout: '17', regularRatio: 190 / 287, shortRatio: 28 / 37,   regularPadding: 0.1,  shortPadding: 0.09 },
  '18': { ...classic, layout: '18', regularRatio: 2 / 3,     shortRatio: 83 / 111,  regularPadding: 0.1,  shortPadding: 0.05 },
  '19': { ...from19To24, layout: '19-23' },
  '20': { ...from19To24, layout: '19-23' },
  '21': { ...from19To24, layout: '19-23' },
  '22': { ...from19To24, layout: '19-23' },
  '23': { ...from19To24, layout: '19-23' },
  '24': { ...from19To24, layout: '24' },
  '25': { layout: '25', regularRatio: 516 / 716, shortRatio: 516 / 716, shortPadding: 0.12, width: 516, face: 0.65, tallFace: 1.387, ratingLeft: 0.06, oneArt: true },
  unknown: { ...from19To24, layout: '25', shortPadding: 0.12, face: 1, oneArt: true },
};

export const layoutOf = (season: string): SeasonLayout => entryOf(seasonLayouts, season);

/** The generation decides before the season: a custom card may pair any season with either. */
export function chooseLayout(player: Pick<CardPlayer, 'season' | 'playerVersion'>): LayoutChoice {
  const { season, playerVersion } = player;
  const isEafc = playerVersion.generation === CardGeneration.EAFC;
  if (isEafc === (factsOf(season).generation === CardGeneration.EAFC)) return layoutOf(season);
  return isEafc ? seasonLayouts['25'] : { layout: '18' };
}
