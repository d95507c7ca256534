import { CardGeneration } from '../game/enums.ts';
import { type BySeason, entryOf, factsOf } from '../game/seasons.ts';
import type { CardPlayer } from './cardRecords.ts';

export type ClassicSeason = '10' | '11' | '12' | '13' | '14' | '15' | '16' | '17' | '18';

interface DesignChoice {
  design: ClassicSeason | '19-23' | '24' | '25';
  /** The padding around the regular and the short card, as a share of the card's height. */
  regularPadding?: number;
  shortPadding?: number;
  /** A small card uses the same art as a large one. */
  oneArt?: true;
}

interface SeasonDesign extends DesignChoice {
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

/** Seasons that look alike share a design. A new design is a folder beside this file. */
// prettier-ignore
const seasonDesigns: BySeason<SeasonDesign> = {
  '10': { ...classic, design: '10', regularRatio: 95 / 144,  shortRatio: 95 / 144 },
  '11': { ...classic, design: '11', regularRatio: 183 / 248, shortRatio: 64 / 91,   regularPadding: 0.04, shortPadding: 0.08 },
  '12': { ...classic, design: '12', regularRatio: 183 / 248, shortRatio: 114 / 163, regularPadding: 0.04, shortPadding: 0.08, face: 0.5 },
  '13': { ...classic, design: '13', regularRatio: 183 / 248, shortRatio: 67 / 91,   regularPadding: 0.04, shortPadding: 0.14 },
  '14': { ...classic, design: '14', regularRatio: 190 / 289, shortRatio: 111 / 140, regularPadding: 0.08, shortPadding: 0.13, face: 0.5 },
  '15': { ...classic, design: '15', regularRatio: 27 / 40,   shortRatio: 80 / 97,   regularPadding: 0.1,  shortPadding: 0.13 },
  '16': { ...classic, design: '16', regularRatio: 190 / 287, shortRatio: 139 / 177, regularPadding: 0.08, shortPadding: 0.1 },
  '17': { ...classic, design: '17', regularRatio: 190 / 287, shortRatio: 28 / 37,   regularPadding: 0.1,  shortPadding: 0.09 },
  '18': { ...classic, design: '18', regularRatio: 2 / 3,     shortRatio: 83 / 111,  regularPadding: 0.1,  shortPadding: 0.05 },
  '19': { ...from19To24, design: '19-23' },
  '20': { ...from19To24, design: '19-23' },
  '21': { ...from19To24, design: '19-23' },
  '22': { ...from19To24, design: '19-23' },
  '23': { ...from19To24, design: '19-23' },
  '24': { ...from19To24, design: '24' },
  '25': { design: '25', regularRatio: 516 / 716, shortRatio: 516 / 716, shortPadding: 0.12, width: 516, face: 0.65, tallFace: 1.387, ratingLeft: 0.06, oneArt: true },
  unknown: { ...from19To24, design: '25', shortPadding: 0.12, face: 1, oneArt: true },
};

export const designOf = (season: string): SeasonDesign => entryOf(seasonDesigns, season);

/** The generation decides before the season: a custom card may pair any season with either. */
export function chooseDesign(player: Pick<CardPlayer, 'season' | 'playerVersion'>): DesignChoice {
  const { season, playerVersion } = player;
  const isEafc = playerVersion.generation === CardGeneration.EAFC;
  if (isEafc === (factsOf(season).generation === CardGeneration.EAFC)) return designOf(season);
  return isEafc ? seasonDesigns['25'] : { design: '18' };
}
