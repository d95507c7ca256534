import { CardGeneration, CardOption } from '../game/enums';
import { cardStatsStrings, type ChemistryBonus } from '../game/tables';
import type { CustomLabels } from './cardInputs';
import type { CardPlayer, FieldStatName, KeeperStatName } from './cardRecords';

export interface ShownStat {
  label: string;
  /** The field that an edit of this stat has to change. */
  field: FieldStatName | KeeperStatName;
  value: number | null | undefined;
  /** The chemistry bonus, already part of `value`. */
  bonus: number;
  valueOption: CardOption;
  labelOption: CardOption;
}

const slots = [
  { stat: 'pace', keeperStat: 'gkdiving', custom: 'paceLabel', option: 'Pace' },
  { stat: 'shooting', keeperStat: 'gkreflexes', custom: 'shootingLabel', option: 'Shooting' },
  { stat: 'passing', keeperStat: 'speed', custom: 'passingLabel', option: 'Passing' },
  { stat: 'dribbling', keeperStat: 'gkhandling', custom: 'dribblingLabel', option: 'Dribbling' },
  { stat: 'defending', keeperStat: 'gkkicking', custom: 'defenceLabel', option: 'Defence' },
  { stat: 'physical', keeperStat: 'gkpositioning', custom: 'physicalLabel', option: 'Physical' },
] as const;

type Slot = (typeof slots)[number];

const optionsOf = ({ option }: Slot) => ({
  valueOption: CardOption[option],
  labelOption: CardOption[`${option}Label`],
});

/** Up to season 23 even a keeper shows the field stat, if there is one. */
export function olderCardStats(player: CardPlayer, labels: CustomLabels = {}): ShownStat[] {
  const strings = cardStatsStrings(player);
  return slots.map((slot) => ({
    label: labels[slot.custom] || strings[`${slot.stat}String`],
    field: slot.stat,
    value: player[slot.stat] ?? player[slot.keeperStat],
    bonus: 0,
    ...optionsOf(slot),
  }));
}

/** From season 24 on a keeper shows the keeper's stat, if there is one, and chemistry counts. */
export function newerCardStats(player: CardPlayer, chemistryBonus?: ChemistryBonus | null): ShownStat[] {
  const strings = cardStatsStrings(player);
  return slots.map((slot) => {
    const asKeeper = player.position === 'GK' && (player[slot.keeperStat] ?? null) !== null;
    const field = asKeeper ? slot.keeperStat : slot.stat;
    const own = player[field];
    const bonus = chemistryBonus?.[slot.stat][0]?.diffStat ?? 0;
    return {
      label: strings[`${slot.stat}String`],
      field,
      value: bonus ? (own ?? 0) + bonus : own,
      bonus,
      ...optionsOf(slot),
    };
  });
}

/** The stats on this player's regular card. */
export const shownStats = (player: CardPlayer): ShownStat[] =>
  player.playerVersion.generation === CardGeneration.EAFC ? newerCardStats(player) : olderCardStats(player);

export const inTwoColumns = (stats: ShownStat[]) => [stats.slice(0, 3), stats.slice(3)] as const;
