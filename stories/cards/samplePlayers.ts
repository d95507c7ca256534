/*
 * Makes up the players that the card stories show. Each sample states only what differs from the
 * striker, and `samplePlayer` lays the two over each other, then adds the portrait and the card
 * design for the season asked for. The designs and portrait paths come from the server's own
 * modules, so the stories use the same ones.
 */
import type { CardPlayer } from '../../app/cards/cardRecords';
import { factsOf, HERO_CLUB_ID, ICON_LEAGUE_ID } from '../../app/game/tables';
import { urls } from '../../app/platform/backend/urls';
import { cardDesigns } from '../../server/pictures/cardDesigns';
import { playerFace } from '../../server/pictures/pictureUrls';

/**
 * `design` is an id to look up in `cardDesigns`, and the other fields replace those of the
 * striker. A null counts as a value, so the sample without a club does not fall back to the
 * striker's.
 */
interface Sample extends Partial<CardPlayer> {
  design: string;
  /** The number of the portrait. Undefined for a player without a face. */
  person?: number;
  /** Uses a cut-out that covers the card, in the seasons that have them. */
  dynamic?: boolean;
}

// prettier-ignore
const striker = {
  shortname: 'Émile Roux', position: 'ST', rating: 91, nation: '18', league: '16', club: '73',
  pace: 94, shooting: 90, passing: 81, dribbling: 92, defending: 38, physical: 77,
  rightFoot: true, skillsMoves: 5, weakFoot: 4, attWr: 'Medium', defWr: 'Medium',
  altPositions: [{ id: 'CF' }, { id: 'LW' }],
  playstylePlusList: ['Quick Step'],
};

// prettier-ignore
const samples = {
  Striker: { design: 'gold_rare', person: 3 },
  Keeper: {
    design: 'silver_rare', person: 14, shortname: 'Brandt', position: 'GK', rating: 74, nation: '21', league: '19', club: '2061',
    pace: null, shooting: null, passing: null, dribbling: null, defending: null, physical: null,
    gkdiving: 75, gkreflexes: 78, speed: 46, gkhandling: 71, gkkicking: 68, gkpositioning: 73,
    altPositions: [], playstylePlusList: [], skillsMoves: 1,
  },
  Hero: {
    design: 'hero_gold_rare', person: 27, shortname: 'Okafor', position: 'CAM', rating: 88, nation: '133', league: '13', club: HERO_CLUB_ID,
    playstylePlusList: ['Trickster', 'Flair'],
  },
  Icon: {
    design: 'icon_gold_rare', person: 41, shortname: 'Zézinho', position: 'CF', rating: 96, nation: '54', league: ICON_LEAGUE_ID, club: '112658',
    playstylePlusList: ['Finesse Shot', 'Technical', 'Rapid', 'Dead Ball'], altPositions: [{ id: 'ST' }, { id: 'CAM' }, { id: 'RW' }],
  },
  Special: {
    design: 'year_gold_rare', person: 52, dynamic: true, shortname: 'Navarro', position: 'CDM', rating: 98, nation: '45', league: '53', club: '241',
    pace: 88, shooting: 86, passing: 99, dribbling: 96, defending: 98, physical: 90, playstylePlusList: ['Tiki Taka', 'Intercept'],
  },
  'Long name': {
    design: 'if_gold_rare', person: 66, shortname: 'Szczęsnowski-Wojciechowski', position: 'RWB', rating: 84, nation: '37', league: '13', club: '9',
  },
  'No face': { design: 'bronze_rare', shortname: 'Lind', position: 'CM', rating: 61, nation: '46' },
  'No club': { design: 'tots_gold_rare1', person: 80, shortname: 'Mori', position: 'LW', nation: '163', club: null },
} satisfies Record<string, Sample>;

/**
 * The names stay literal because the samples are checked with `satisfies`. An annotation as a
 * Record would widen this type to any string.
 */
export type SampleName = keyof typeof samples;

/**
 * In the order written above, which is also the order on the page. The cast is needed because
 * `Object.keys` is typed as plain strings.
 */
export const sampleNames = Object.keys(samples) as SampleName[];

/**
 * Adds the server's address to the paths of the portrait. The comparison with undefined matters,
 * because 0 is a valid number for a portrait.
 */
function faceOf({ person, dynamic, club }: Sample, season: string) {
  if (person === undefined) return {};
  // A portrait needs a club even if the player has none, so the striker's stands in here, and only
  // here. The cut-out is requested only for seasons of the "EAFC" generation.
  const face = playerFace(person, club ?? striker.club, {
    dynamic: dynamic && factsOf(season).generation === 'EAFC',
  });
  return {
    ...face,
    avatar: urls.server + face.avatar,
    thumbAvatar: urls.server + face.thumbAvatar,
  };
}

/**
 * Later sources win: the striker, then the sample, then `changes`, then the portrait, with the
 * season and design last. "No face" with a rating of 70 in `changes` thus gets 70 instead of its
 * own 61, and the pace of 94 from the striker.
 */
export function samplePlayer(name: SampleName, season: string, changes?: Partial<Sample>): CardPlayer {
  const sample: Sample = { ...samples[name], ...changes };
  // The design's id must exist for the very season asked for, so a new sample or season needs a
  // matching entry in `cardDesigns`.
  const playerVersion = cardDesigns.find(
    (design) => design.season === season && design.id === sample.design,
  )!;
  return { ...striker, ...sample, ...faceOf(sample, season), season, playerVersion };
}
