/*
 * Invents the footballers whose cards fill all seasons. Four clubs in each big league get a full
 * team, small leagues get a few players each, and retired legends are added last. All go through
 * one inner function, which numbers them, names them and draws nation, other positions and career.
 * The result is 324 footballers.
 */
import { currentSeason, leagueById, type Position } from '../../../app/game/tables.ts';
import type { Random } from '../../base/Random.ts';
import { inventName, namedNations } from './names.ts';

export interface Footballer {
  /**
   * Counts from 1 and seeds the footballer's stats and traits, so a change of the order changes
   * their strengths too.
   */
  number: number;
  first: string;
  last: string;
  nation: string;
  league: string;
  club: string;
  position: Position;
  altPositions: Position[];
  /** The rating in the last season of the career. */
  rating: number;
  firstSeason: number;
  lastSeason: number;
  /** The kind of card that a retired footballer gets. */
  legend?: 'icon' | 'hero';
}

/** Some clubs get complete teams, for squads with full chemistry. The app's filters include `known`. */
export const bigLeagues = [
  { league: '13', nation: '14', known: '9' },
  { league: '53', nation: '45', known: '241' },
  { league: '31', nation: '27' },
  { league: '19', nation: '21' },
  { league: '16', nation: '18', known: '73' },
];

// prettier-ignore
const smallLeagues = [
  { league: '10', nation: '34' }, { league: '308', nation: '38' }, { league: '68', nation: '48' },
  { league: '14', nation: '14' }, { league: '39', nation: '95' }, { league: '66', nation: '37' },
  { league: '41', nation: '36' }, { league: '349', nation: '163' }, { league: '353', nation: '52' },
  { league: '341', nation: '83' },
];

/**
 * A nation listed twice is picked twice as often.
 */
const exportingNations = ['54', '54', '52', '18', '38', '34'];
/**
 * Twelve positions, one more than a line-up, so that clubs have both a defensive and an attacking
 * midfielder beside the two central ones.
 */
export const team: Position[] = ['GK', 'LB', 'CB', 'CB', 'RB', 'CDM', 'CM', 'CM', 'CAM', 'LW', 'RW', 'ST'];
/** Replaced positions by club. If all clubs had wingers, no player would fit a 4-4-2 or a back five. */
const systems: Partial<Record<Position, Position>>[] = [
  {},
  { LW: 'LM', RW: 'RM', CAM: 'ST' },
  { CAM: 'CF' },
  { LB: 'LWB', RB: 'RWB' },
];
const scorers: Position[] = ['CAM', 'LW', 'RW', 'ST'];
const rarePositions: Position[] = ['LM', 'RM', 'CF', 'LWB', 'RWB', 'LF', 'RF', 'ST'];
/**
 * Base ratings of the four clubs. The known club, if the league has one, takes the first and
 * highest.
 */
const clubStrengths = [86, 84, 82, 79];

// prettier-ignore
const neighbours: Record<Position, Position[]> = {
  GK: [], CB: [], LB: ['LWB', 'LM'], RB: ['RWB', 'RM'], LWB: ['LB'], RWB: ['RB'],
  CDM: ['CM', 'CB'], CM: ['CDM', 'CAM'], CAM: ['CM', 'CF'], LM: ['LW'], RM: ['RW'],
  LW: ['LM', 'ST'], RW: ['RM', 'ST'], LF: ['LW'], RF: ['RW'], CF: ['ST', 'CAM'], ST: ['CF'],
};

const clubsOf = (league: string) => leagueById(league)!.clubs.map((club) => String(club.club_id));

export function inventFootballers(random: Random): Footballer[] {
  const now = Number(currentSeason);
  const footballers: Footballer[] = [];
  const surnames = new Set<string>();

  function add(home: { league: string; nation: string }, club: string, position: Position, rating: number) {
    const abroad = random.chance(0.4) ? exportingNations : namedNations;
    // About half come from the league's own nation. The rest are split between the exporting
    // nations and all nations that have names.
    const nation = random.chance(0.5) ? home.nation : random.pick(abroad);
    // The loop below ends only if the nation still has an unused surname, so its stems and endings
    // must give more pairs than it has footballers.
    let name = inventName(random, nation);
    // Unique surnames, since the answer in the quiz is the name on the card.
    while (surnames.has(name.last)) name = inventName(random, nation);
    surnames.add(name.last);
    // The first neighbouring position is added with a chance of 80 percent, later ones with 35.
    // Footballers rated 85 or more may have started up to 12 seasons ago, others up to 6.
    const footballer: Footballer = {
      number: footballers.length + 1,
      ...name,
      nation,
      league: home.league,
      club,
      position,
      altPositions: neighbours[position].filter((_, index) => random.chance(index === 0 ? 0.8 : 0.35)),
      rating,
      firstSeason: now - random.int(1, rating >= 85 ? 12 : 6),
      lastSeason: now,
    };
    footballers.push(footballer);
    return footballer;
  }

  for (const [turn, home] of bigLeagues.entries()) {
    const others = random.sample(
      clubsOf(home.league).filter((club) => club !== home.known),
      clubStrengths.length,
    );
    // With a known club there are five clubs for four strengths, and the last one stays unused.
    const clubs = home.known ? [home.known, ...others] : others;
    clubStrengths.forEach((strength, index) => {
      // Shifted by league, so that the strongest clubs do not all play the same system.
      const system = systems[(turn + index) % systems.length]!;
      for (const position of team) {
        // Judged by the position before the system replaces it: a left midfielder in a winger's
        // place still counts as a scorer. Draws of 1 and 3 make a striker of the strongest club
        // 90.
        const talent = random.int(-4, 2) + random.int(0, scorers.includes(position) ? 4 : 1);
        add(home, clubs[index]!, system[position] ?? position, strength + talent);
      }
    });
  }

  for (const home of smallLeagues) {
    const clubs = random.sample(clubsOf(home.league), 2);
    for (const position of [...random.sample(team, 4), ...random.sample(rarePositions, 2)]) {
      add(home, random.pick(clubs), position, random.int(57, 79));
    }
  }

  for (const legend of ['icon', 'hero'] as const) {
    for (const position of team) {
      const home = random.pick(bigLeagues);
      const rating = legend === 'icon' ? random.int(88, 94) : random.int(85, 89);
      const career = { legend, firstSeason: 10, lastSeason: random.int(13, 19) };
      // Changes the footballer already in the list, replacing the career up to the current season
      // with one that ended between seasons 13 and 19.
      Object.assign(add(home, random.pick(clubsOf(home.league)), position, rating), career);
    }
  }
  return footballers;
}
