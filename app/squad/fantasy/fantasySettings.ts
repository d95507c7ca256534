/*
 * Picks the numbers of the fantasy economy from the root store, using the default where one is
 * null or undefined, so a remote 0 is kept.
 */
import { remoteSettingDefaults } from '../../core/remoteSettings';
import { rootStore } from '../../core/rootStore';

const names = [
  'initialCoins',
  'initialBoosts',
  'tax',
  'positionChangePrice',
  'minFantasySquadChemistry',
  'maxFantasySquads',
] as const;

/** Returns the current remote settings of the fantasy economy. */
export function fantasySettings() {
  const values = names.map((name) => [name, rootStore.settings[name] ?? remoteSettingDefaults[name]]);
  return Object.fromEntries(values) as Record<(typeof names)[number], number>;
}
