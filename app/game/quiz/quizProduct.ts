/** An item of the quiz store. With 0 `days` it lasts for the current game. */
export type QuizProduct = { id: string; title: string; description: string; points: number } & (
  | { type: 'enters'; enters: number }
  | { type: 'score'; score: { days: number; ratio?: number; count: number } }
  | { type: 'time'; time: { days: number; count: number } }
  | { type: 'live'; lives: { count: number } }
);
