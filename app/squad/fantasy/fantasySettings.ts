import { remoteSettingDefaults } from '../../core/remoteSettings';
import { rootStore } from '../../core/rootStore';

/** The remote settings of the fantasy economy as they are now. */
export function fantasySettings() {
  const { settings } = rootStore;
  const read = (
    key:
      | 'initialCoins'
      | 'initialBoosts'
      | 'tax'
      | 'positionChangePrice'
      | 'minFantasySquadChemistry'
      | 'maxFantasySquads',
  ) => settings[key] ?? remoteSettingDefaults[key];
  return {
    initialCoins: read('initialCoins'),
    initialBoosts: read('initialBoosts'),
    tax: read('tax'),
    positionChangePrice: read('positionChangePrice'),
    minFantasySquadChemistry: read('minFantasySquadChemistry'),
    maxFantasySquads: read('maxFantasySquads'),
  };
}
