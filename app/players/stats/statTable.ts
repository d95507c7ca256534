import { type DetailedStat, detailedStats, type FaceStat, faceStatBoost, statBoost } from '../../game/tables';

/** The field of a player's record that holds a stat. */
export type StatField = FaceStat | Exclude<DetailedStat, 'dribblingstat'> | 'dribblingStat';

/** Keepers of the older seasons have no face stats. */
export type PlayerStats = Readonly<Record<StatField, number | null>> & { readonly position: string };

interface StatEntry {
  id: StatField;
  value: number;
  /** The value with the style's boost. */
  totalStat: number;
  diffStat: number;
}

/** A player's stats by group. The first entry of a group is its face stat. */
export type PlayerStatFormat = Record<FaceStat, StatEntry[]>;

/** A chemistry style that the user tries on a card, at level 0 to 3. */
export interface ChemistryPreview {
  style: string | null;
  level: number;
}

export const noPreview: ChemistryPreview = { style: null, level: 0 };

const fieldOf = (stat: DetailedStat): StatField => (stat === 'dribblingstat' ? 'dribblingStat' : stat);

export function byFaceStat<Value>(make: (face: FaceStat) => Value): Record<FaceStat, Value> {
  const faces = Object.keys(detailedStats) as FaceStat[];
  return Object.fromEntries(faces.map((face) => [face, make(face)])) as Record<FaceStat, Value>;
}

/** Every stat of the player with the style's boost. */
export function chemStyleStats(player: PlayerStats, preview: ChemistryPreview): PlayerStatFormat {
  const chemistry = { ...preview, isGK: player.position === 'GK' };
  const valueOf = (id: StatField) => player[id] ?? 0;
  const entry = (id: StatField, diffStat: number): StatEntry => ({
    id,
    value: valueOf(id),
    totalStat: valueOf(id) + diffStat,
    diffStat,
  });

  return byFaceStat((face) => {
    const values = detailedStats[face].map((stat) => [stat, valueOf(fieldOf(stat))] as const);
    const group = { ...Object.fromEntries(values), [face]: valueOf(face) };
    // Without a face stat there is no boost. Counted from 0, it would be the whole average of the group.
    const raise = player[face] === null ? 0 : faceStatBoost(chemistry, face, group);
    return [
      entry(face, raise),
      ...values.map(([stat, value]) => entry(fieldOf(stat), statBoost(chemistry, stat, value))),
    ];
  });
}

/** Returns a boosted copy of the player. Pass a card either this or the table as its bonus, never both. */
export function updatePlayerWithStats<Player extends PlayerStats>(
  player: Player,
  table: PlayerStatFormat,
): Player {
  const raised = Object.values(table).flatMap((group) => group.filter(({ diffStat }) => diffStat !== 0));
  return { ...player, ...Object.fromEntries(raised.map(({ id, totalStat }) => [id, totalStat])) };
}
