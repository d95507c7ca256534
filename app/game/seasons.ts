import type { CardGeneration } from './enums.ts';

interface SeasonFacts {
  /** The game's name at that time. Cards of one generation have the same layout. */
  generation: CardGeneration;
  /** True for the first seasons, each with its own flags and layout. Their cards can't be edited in parts. */
  classic: boolean;
  /** Xbox has its own market, so its own prices. */
  xboxMarket: boolean;
  workRates: boolean;
  playstyles: boolean;
}

/** Add a new season here first. The compiler then reports each table without a row for it. */
// prettier-ignore
const seasonFacts = {
  '10': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '11': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '12': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '13': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '14': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '15': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '16': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '17': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '18': { generation: 'FUT',  classic: true,  xboxMarket: true,  workRates: true,  playstyles: false },
  '19': { generation: 'FUT',  classic: false, xboxMarket: true,  workRates: true,  playstyles: false },
  '20': { generation: 'FUT',  classic: false, xboxMarket: true,  workRates: true,  playstyles: false },
  '21': { generation: 'FUT',  classic: false, xboxMarket: true,  workRates: true,  playstyles: false },
  '22': { generation: 'FUT',  classic: false, xboxMarket: true,  workRates: true,  playstyles: false },
  '23': { generation: 'FUT',  classic: false, xboxMarket: false, workRates: true,  playstyles: false },
  '24': { generation: 'EAFC', classic: false, xboxMarket: false, workRates: true,  playstyles: true },
  '25': { generation: 'EAFC', classic: false, xboxMarket: false, workRates: false, playstyles: true },
  /** Any other season, such as one from a server that is newer than the app. */
  unknown: { generation: 'EAFC', classic: false, xboxMarket: false, workRates: true,  playstyles: true },
} satisfies Record<string, SeasonFacts>;

export type Season = Exclude<keyof typeof seasonFacts, 'unknown'>;

export type BySeason<Entry> = Readonly<Record<Season | 'unknown', Entry>>;

/** Oldest first. */
export const seasons = Object.keys(seasonFacts).filter((key) => key !== 'unknown') as Season[];

export const currentSeason = seasons.at(-1)!;

/** "KOVIRA25" has the cards and the designs of "25". */
export const gameSeasonOf = (id: string): string => id.slice(-2);

/** The season id of the cards that users own, and of their designs. */
export const ownSeasonOf = (id: string): string => `KOVIRA${gameSeasonOf(id)}`;

export function entryOf<Entry>(table: BySeason<Entry>, id: string): Entry {
  return (table as Readonly<Record<string, Entry>>)[gameSeasonOf(id)] ?? table.unknown;
}

export const factsOf = (id: string): SeasonFacts => entryOf<SeasonFacts>(seasonFacts, id);

/** "EAFC25", or "KOVIRA25" for the app's own season. */
export const seasonName = (id: string): string =>
  id === gameSeasonOf(id) ? factsOf(id).generation + id : id;
