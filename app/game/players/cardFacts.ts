/*
 * Answers small questions about a single card: whether it is a hero or an icon, how its stats are
 * printed and labelled, and whether chemistry lifts it. The functions keep no state and read only
 * the fields in their parameter types, so a partial player object is enough.
 */
import type { FaceStat } from '../chemistry/chemistryStyles.ts';

export const HERO_CLUB_ID = '114605';
export const ICON_LEAGUE_ID = '2118';

type Id = string | number | null;

export function isHeroCard(player: { club?: Id }): boolean {
  // String() makes a numeric 114605 equal to the text id. A missing club becomes 'undefined' and
  // does not match.
  return String(player.club) === HERO_CLUB_ID;
}

export function isIconCard(player: { league?: Id }): boolean {
  return String(player.league) === ICON_LEAGUE_ID;
}

export const REWARD_DESIGN = 'fut_champ';
const rewardableDesigns = [
  'if_gold_rare',
  'if_silver_rare',
  'if_bronze_rare',
  'tots_gold_rare1',
  REWARD_DESIGN,
];

/** Whether the card also exists as a reward. */
export const canBeReward = ({ version }: { version: string }) => rewardableDesigns.includes(version);

/**
 * Some negative stats are codes for a text: -2 is shown as '??'. A negative without an entry, such
 * as -4, is printed as it is.
 */
const concealedStats: Record<number, string> = { [-1]: ' ', [-2]: '??', [-3]: '???' };

export function formatPlayerStat(value: number | null | undefined): string {
  if (value === null || value === undefined) return '';
  return concealedStats[value] ?? String(value);
}

export type CardStatsStrings = Readonly<Record<`${FaceStat}String`, string>>;

const fieldLabels: CardStatsStrings = {
  paceString: 'PAC',
  shootingString: 'SHO',
  passingString: 'PAS',
  dribblingString: 'DRI',
  defendingString: 'DEF',
  physicalString: 'PHY',
};

const keeperLabels: CardStatsStrings = {
  paceString: 'DIV',
  shootingString: 'REF',
  passingString: 'SPE',
  dribblingString: 'HAN',
  defendingString: 'KIC',
  physicalString: 'POS',
};

export function cardStatsStrings(player: { position?: string | null }): CardStatsStrings {
  return player.position === 'GK' ? keeperLabels : fieldLabels;
}

/** The chemistry bonus for each stat, by group. The first entry of a group is its face stat. */
export type ChemistryBonus = Readonly<Record<FaceStat, readonly { diffStat?: number }[]>>;

export function hasChemistryBonus(bonus: ChemistryBonus | null | undefined): boolean {
  // Looks at the first entry of each group alone, so a bonus on detailed stats without one on the
  // face stat gives false, as do null and a bonus of 0.
  return Object.values(bonus ?? {}).some(([faceStat]) => Boolean(faceStat?.diffStat));
}
