import {
  chemistryStyles,
  csStatsGK,
  csStatsMultPL,
  detailedStats,
  statsMultGK,
  type DetailedStat,
  type FaceStat,
  type Grade,
  type Grades,
  type StatKey,
} from './chemistryStyles.ts';

export interface Chemistry {
  style: string | null | undefined;
  /** 0 to 3. */
  level: number;
  isGK: boolean;
}

const HIGHEST_STAT = 99;

const pointsByLevel: Record<number, Record<Grade, number>> = {
  1: [0, 1, 2, 3],
  2: [0, 2, 4, 8],
  3: [0, 4, 8, 12],
};

const fieldGrades = new Map<string, Grades>(Object.entries(chemistryStyles));
const keeperGrades = new Map<string, Grades>([...Object.entries(csStatsGK), ['gk basic', csStatsGK.basic]]);

/** The points that a style adds to one detailed stat. */
export function statBoost({ style, level, isGK }: Chemistry, stat: StatKey, value: number): number {
  const grades = (isGK ? keeperGrades : fieldGrades).get(style?.toLowerCase() ?? '');
  const points = pointsByLevel[level]?.[grades?.[stat] ?? 0] ?? 0;
  return Math.max(0, Math.min(points, HIGHEST_STAT - value));
}

/** The difference between the weighted sum of the boosted detailed stats and the face stat. */
export function faceStatBoost(
  chemistry: Chemistry,
  faceStat: FaceStat,
  stats: Partial<Record<FaceStat | DetailedStat, number>>,
): number {
  if (!chemistry.style || chemistry.level <= 0) return 0;
  const weights = chemistry.isGK ? statsMultGK : csStatsMultPL;
  // Summed in integer hundredths: with fractions, an exact half could come out too small and round down.
  let hundredths = 0;
  for (const stat of detailedStats[faceStat]) {
    const value = stats[stat] ?? 0;
    hundredths += (value + statBoost(chemistry, stat, value)) * Math.round(weights[stat] * 100);
  }
  return Math.max(0, Math.round(hundredths / 100) - (stats[faceStat] ?? 0));
}
