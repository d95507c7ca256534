import { detailedStats } from '../../game/tables';
import type { PlayerStats } from './statTable';

/** For tests: a striker with the same value in every stat, except those of `own`. */
export function testPlayer(value: number, own: Partial<PlayerStats> = {}): PlayerStats {
  const fields = [...Object.entries(detailedStats).flat(2), 'dribblingStat'];
  const stats = Object.fromEntries(fields.map((field) => [field, value]));
  return { position: 'ST', ...stats, ...own } as PlayerStats;
}
