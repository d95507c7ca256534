/*
 * Invents the stats and traits of one card from the footballer, the card's rating and its season.
 * The position selects a role, whose leans shape the stats around the rating; keepers get their
 * own stats on top. Each random generator is seeded with the footballer's number instead of being
 * passed in, so that cards of one footballer resemble each other and the order in which cards are
 * made does not matter.
 */
import {
  csStatsMultPL,
  detailedStats,
  type FaceStat,
  factsOf,
  type Position,
  positionsFactor,
  type Season,
} from '../../../app/game/tables.ts';
import { Random } from '../../base/Random.ts';
import type { Attributes } from '../../players/players.ts';
import type { Footballer } from './footballers.ts';

/**
 * What is typical for a group of positions. The roles must cover every position a footballer can
 * have, as the search for the role has no fallback.
 */
interface Role {
  positions: Position[];
  /** The differences of pace, shooting, passing, dribbling, defending and physical to the rating. */
  leans: number[];
  /**
   * In centimetres, as the middle of a range of 6 either way.
   */
  height: number;
  workRates: [attack: string, defence: string];
  playstyles: string[];
}

// prettier-ignore
const roles: Role[] = [
  { positions: ['ST', 'CF'], leans: [0, 1, -11, -2, -44, -6], height: 184, workRates: ['High', 'Low'], playstyles: ['Finesse Shot', 'Power Shot', 'Chip Shot', 'Power Header', 'Acrobatic', 'Quick Step', 'First Touch'] },
  { positions: ['LW', 'RW', 'LF', 'RF', 'LM', 'RM'], leans: [5, -5, -5, 2, -42, -17], height: 176, workRates: ['High', 'Medium'], playstyles: ['Rapid', 'Trickster', 'Flair', 'Quick Step', 'Technical', 'Whipped Pass', 'Trivela'] },
  { positions: ['CAM'], leans: [-6, -4, 0, 2, -32, -17], height: 177, workRates: ['High', 'Medium'], playstyles: ['Incisive Pass', 'Technical', 'Finesse Shot', 'Dead Ball', 'Flair', 'Tiki Taka'] },
  { positions: ['CM'], leans: [-11, -8, 0, 0, -10, -7], height: 180, workRates: ['High', 'High'], playstyles: ['Tiki Taka', 'Pinged Pass', 'Long Ball Pass', 'Press Proven', 'Relentless', 'Incisive Pass'] },
  { positions: ['CDM'], leans: [-15, -17, -5, -7, 0, 0], height: 185, workRates: ['Medium', 'High'], playstyles: ['Intercept', 'Bruiser', 'Anticipate', 'Long Ball Pass', 'Relentless', 'Slide Tackle'] },
  { positions: ['LB', 'RB', 'LWB', 'RWB'], leans: [3, -24, -7, -5, -2, -6], height: 179, workRates: ['High', 'High'], playstyles: ['Jockey', 'Whipped Pass', 'Rapid', 'Relentless', 'Long Throw', 'Slide Tackle'] },
  { positions: ['CB'], leans: [-11, -40, -19, -17, 1, 0], height: 189, workRates: ['Low', 'High'], playstyles: ['Block', 'Aerial', 'Bruiser', 'Anticipate', 'Jockey', 'Power Header'] },
  { positions: ['GK'], leans: [-34, -62, -52, -48, -64, -36], height: 191, workRates: ['Medium', 'Medium'], playstyles: ['Far Throw', 'Footwork', 'Cross Claimer', 'Rush Out', 'Far Reach', 'Quick Reflexes'] },
];

type Stats = Record<string, number>;

/**
 * The order of these keys matters: leans and the keeper's shown stats are matched to them by
 * index.
 */
const faceStats = Object.keys(detailedStats) as FaceStat[];
/**
 * Keeps a stat a whole number from 10 to 99, however far the leans push it.
 */
const asStat = (value: number) => Math.min(Math.max(Math.round(value), 10), 99);
/**
 * The stats object spells this name with a capital S. The multipliers are still looked up by the
 * table's own spelling.
 */
const fieldOf = (stat: string) => (stat === 'dribblingstat' ? 'dribblingStat' : stat);

/** Each face stat is the weighted mean of its group. A difference would look like a chemistry boost. */
function statsAround(level: number, { number }: Footballer, role: Role): Stats {
  // Seeded only by the footballer, so that all their cards have the same strengths.
  const random = new Random(`stats ${number}`);
  const stats: Stats = {};
  faceStats.forEach((face, index) => {
    // One draw moves the whole group, and a smaller one below moves each stat. A striker rated 80
    // has a defending level near 36, as the lean is -44.
    const groupLevel = level + role.leans[index]! + random.int(-4, 4);
    let mean = 0;
    for (const stat of detailedStats[face]) {
      // These two follow the card's level without the lean, so that a weak group does not drag
      // them down.
      const ofMind = stat === 'reactions' || stat === 'composure';
      stats[fieldOf(stat)] = asStat((ofMind ? level : groupLevel) + random.int(-5, 4));
      mean += stats[fieldOf(stat)]! * csStatsMultPL[stat];
    }
    // The mean is taken from the clamped stats, so that the face agrees with what the card lists.
    stats[face] = Math.round(mean);
  });
  return stats;
}

/** Shifts all stats, so that the rating calculated for the position equals the one on the card. */
function fieldStats(footballer: Footballer, position: Exclude<Position, 'GK'>, rating: number, role: Role) {
  // The draft measures how far the leans and draws move the calculated rating away from the wanted
  // one. The second call repeats the same draws, because the seed is the same, and differs just in
  // its level. If a draft for 80 works out at 77, the second level is 83. Rounding and clamping
  // can leave a small difference.
  const draft = statsAround(rating, footballer, role);
  const weights = Object.entries(positionsFactor[position]);
  const worked = weights.reduce((sum, [stat, weight]) => sum + draft[stat]! * weight, 0);
  return statsAround(2 * rating - worked, footballer, role);
}

function keeperStats(footballer: Footballer, rating: number, season: Season, role: Role) {
  const random = new Random(`keeper ${footballer.number}`);
  const near = (lowest: number, highest: number) => asStat(rating + random.int(lowest, highest));
  const stats = statsAround(rating, footballer, role);
  const own = {
    gkdiving: near(-2, 2),
    gkhandling: near(-4, 1),
    gkkicking: near(-12, 0),
    gkreflexes: near(-1, 4),
    speed: stats.pace!,
    gkpositioning: near(-3, 2),
  };
  // Up to season 23 a card shows the face stats if there are any. Later screens add and compare them.
  const shown = [own.gkdiving, own.gkreflexes, own.speed, own.gkhandling, own.gkkicking, own.gkpositioning];
  // Faces are matched by index, so the first one shows diving. Older generations get null for all
  // faces. They are spread last to replace the field player's values; speed has kept the pace from
  // before.
  const hasFaces = factsOf(season).generation === 'EAFC';
  const faces = faceStats.map((face, index) => [face, hasFaces ? shown[index] : null]);
  return { ...stats, ...own, ...Object.fromEntries(faces) };
}

export function attributesOf(footballer: Footballer, rating: number, season: Season): Attributes {
  const { position } = footballer;
  const random = new Random(`traits ${footballer.number}`);
  const role = roles.find(({ positions }) => positions.includes(position))!;
  const height = role.height + random.int(-6, 6);
  // True for the attacking roles and central midfielders, whose dribbling lean is -2 or more.
  const skilful = role.leans[3]! >= -2;
  // Drawn even for seasons without playstyles, so that the later draws from this generator stay
  // the same on all cards of a footballer.
  const talents = random.sample(role.playstyles, role.playstyles.length);
  const playstyles = factsOf(season).playstyles
    ? talents.slice(0, Math.max(Math.floor((rating - 64) / 5), 0))
    : [];
  // One plus playstyle for each threshold reached. A rating of 91 gives five playstyles, of which
  // the first two become plus and the other three stay plain. Below 69 there are none.
  const plusCount = [85, 90, 94].filter((needed) => rating >= needed).length;
  return {
    ...(position === 'GK'
      ? keeperStats(footballer, rating, season, role)
      : fieldStats(footballer, position, rating, role)),
    height,
    weight: height - 105 + random.int(-4, 5),
    rightFoot: random.chance(position.startsWith('L') ? 0.3 : 0.85),
    skillsMoves: position === 'GK' ? 1 : skilful ? random.int(3, 5) : random.int(2, 3),
    weakFoot: random.pick([2, 3, 3, 3, 4, 4, 5]),
    attWr: random.chance(0.7) ? role.workRates[0] : 'Medium',
    defWr: random.chance(0.7) ? role.workRates[1] : 'Medium',
    playstylePlusList: playstyles.slice(0, plusCount),
    playstyles: playstyles.slice(plusCount),
  };
}
