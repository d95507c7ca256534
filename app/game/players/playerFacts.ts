/*
 * Derives what is shown about a player from raw stats: totals, a two-line summary, height and a
 * rating per position. The names to add up come from the chemistry table, so the totals follow
 * that table when it changes. A missing stat counts as 0 in totals and ratings, but is printed as
 * an empty text in the summary.
 */
import { cardStatsStrings, formatPlayerStat } from './cardFacts.ts';
import { detailedStats, type DetailedStat, type FaceStat } from '../chemistry/chemistryStyles.ts';
import { positionsFactor } from './positionWeights.ts';

type Stats<Name extends string> = { readonly [Stat in Name]?: number | null };
type Attribute = Exclude<DetailedStat, 'dribblingstat'> | 'dribblingStat';

/** The goalkeeper's stat that replaces each face stat. */
const keeperStats = {
  pace: 'gkdiving',
  dribbling: 'gkhandling',
  defending: 'gkkicking',
  shooting: 'gkreflexes',
  passing: 'speed',
  physical: 'gkpositioning',
} as const;

const faceStats = Object.keys(detailedStats) as FaceStat[];
/**
 * The chemistry table and the player record spell this stat differently. Without the renaming the
 * lookup would find nothing, and the total would lack it without an error.
 */
const attributes = Object.values(detailedStats)
  .flat()
  .map((stat): Attribute => (stat === 'dribblingstat' ? 'dribblingStat' : stat));

function sumOf<Name extends string>(player: Stats<Name>, names: readonly Name[]): number {
  return names.reduce((sum, name) => sum + (player[name] ?? 0), 0);
}

export const totalStats = (player: Stats<Attribute>): number => sumOf(player, attributes);

export const totalCardStats = (player: Stats<FaceStat>): number => sumOf(player, faceStats);

/** The six face stats on two lines. */
export function playerDescription(
  player: Stats<FaceStat | (typeof keeperStats)[FaceStat]> & { position?: string | null },
): string {
  const labels = cardStatsStrings(player);
  // The labels depend on the position alone, the values also on pace: a keeper with a pace has his
  // values in the face stats, and one with null, 0 or no pace is read from the gk fields.
  const hasKeeperStats = player.position === 'GK' && !player.pace;
  const stat = (name: FaceStat) =>
    `${formatPlayerStat(player[hasKeeperStats ? keeperStats[name] : name])} ${labels[`${name}String`]}`;
  const firstLine = [stat('pace'), stat('dribbling'), stat('defending')].join('   ');
  const secondLine = [stat('shooting'), stat('passing'), stat('physical')].join('  ');
  return `${firstLine} \n${secondLine}`;
}

export function heightLabel(centimetres: number): string {
  // Rounds to whole inches before splitting off the feet. 182 cm is 71.65 inches, so 72, which
  // gives 6'0''; rounding only the remainder would give 5'12''.
  const inches = Math.round(centimetres / 2.54);
  return `${centimetres}cm|${Math.floor(inches / 12)}'${inches % 12}''`;
}

export interface PositionRank {
  position: string;
  value: number;
}

/** The player's unrounded rating at each position of the table. */
export function calculatePlayerRanks(
  player: Stats<Attribute | FaceStat> | null | undefined,
  weights: Readonly<Record<string, Readonly<Record<string, number>>>> = positionsFactor,
): PositionRank[] {
  if (!player) return [];
  // The result keeps the order of the table and is not sorted by value. The cast is there because
  // a weight can also name a face stat, as `dribbling` does.
  return Object.entries(weights).map(([position, factors]) => ({
    position,
    value: Object.entries(factors).reduce(
      (sum, [stat, weight]) => sum + (player[stat as Attribute] ?? 0) * weight,
      0,
    ),
  }));
}

export function isIconVersion(versionName: string): boolean {
  const name = versionName.toLowerCase();
  // 'Icon Swaps' contains 'icon' too, so the second test is needed to refuse it.
  return name.includes('icon') && !name.includes('swap');
}
