import type { FaceStat } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { byFaceStat, type PlayerStats, type StatField } from './statTable';

/** The face stat comes first in each list. */
export interface StatGroup {
  labels: string[];
  values: number[];
  /** Empty without a comparison. */
  difference: number[];
}

const rows: Record<FaceStat, StatField[]> = {
  pace: ['acceleration', 'sprintspeed'],
  shooting: ['positioning', 'finishing', 'shotpower', 'longshotsaccuracy', 'penalties', 'volleys'],
  passing: ['vision', 'curve', 'freekickaccuracy', 'shortpassing', 'longpassing', 'crossing'],
  dribbling: ['agility', 'balance', 'ballcontrol', 'dribblingStat', 'reactions', 'composure'],
  defending: ['headingaccuracy', 'interceptions', 'marking', 'standingtackle', 'slidingtackle'],
  physical: ['aggression', 'jumping', 'stamina', 'strength'],
};

/** The stats of `player`. With `compared`, the stats of that player and their difference to `player`. */
export function playerAttributes(player: PlayerStats, compared?: PlayerStats): Record<FaceStat, StatGroup> {
  const shown = compared ?? player;
  return byFaceStat((face) => {
    const fields = [face, ...rows[face]];
    return {
      labels: fields.map((field) => tr(field === 'dribblingStat' ? 'dribbling' : field)),
      values: fields.map((field) => shown[field] ?? 0),
      difference: compared ? fields.map((field) => (compared[field] ?? 0) - (player[field] ?? 0)) : [],
    };
  });
}
