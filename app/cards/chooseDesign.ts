import { CardGeneration } from '../game/enums';
import { generalSeason } from '../game/tables';
import type { CardPlayer } from './cardRecords';

export type UniversalSeason = '10' | '11' | '12' | '13' | '14' | '15' | '16' | '17' | '18';

export interface DesignChoice {
  design: UniversalSeason | '19-23' | '24' | '25';
  /** The room around each form, as a share of the card's height. */
  regularPadding?: number;
  shortPadding?: number;
}

const universalChoices: readonly DesignChoice[] = [
  { design: '18', regularPadding: 0.1, shortPadding: 0.05 },
  { design: '17', regularPadding: 0.1, shortPadding: 0.09 },
  { design: '16', regularPadding: 0.08, shortPadding: 0.1 },
  { design: '15', regularPadding: 0.1, shortPadding: 0.13 },
  { design: '14', regularPadding: 0.08, shortPadding: 0.13 },
  { design: '13', regularPadding: 0.04, shortPadding: 0.14 },
  { design: '12', regularPadding: 0.04, shortPadding: 0.08 },
  { design: '11', regularPadding: 0.04, shortPadding: 0.08 },
  { design: '10' },
];

/** The generation decides before the season: a custom card may pair any season with either. */
export function chooseDesign(player: Pick<CardPlayer, 'season' | 'playerVersion'>): DesignChoice {
  const key = generalSeason(player);
  if (player.playerVersion.generation === CardGeneration.EAFC) {
    return key === '24' ? { design: '24' } : { design: '25', shortPadding: 0.12 };
  }
  if (['19', '20', '21', '22', '23'].includes(key)) return { design: '19-23' };
  return universalChoices.find(({ design }) => design === key) ?? { design: '18' };
}
