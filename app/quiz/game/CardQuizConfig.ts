export const difficulties = ['easy', 'medium', 'hard', 'expert'] as const;
export type Difficulty = (typeof difficulties)[number];

export interface CardQuizConfig {
  /** The points for a right answer, before the boost. */
  difficultyMultiplier: Record<Difficulty, number>;
  /** The score at which the next level starts. */
  difficultyThresholds: Partial<Record<Difficulty, number>>;
  /** In seconds. */
  timeoutByDifficulty: Record<Difficulty, number>;
}

export const CardQuizConfig: CardQuizConfig = {
  difficultyMultiplier: { easy: 20, medium: 40, hard: 80, expert: 160 },
  difficultyThresholds: { easy: 200, medium: 600, hard: 1400 },
  timeoutByDifficulty: { easy: 30, medium: 25, hard: 20, expert: 15 },
};
