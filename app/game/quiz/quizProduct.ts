/** An item of the quiz store. One of 0 `days` lasts for the running game. */
export type QuizProduct = { id: string; title: string; description: string; points: number } & (
  | { type: 'enters'; enters: number }
  | { type: 'score'; score: { days: number; ratio?: number; count: number } }
  | { type: 'time'; time: { days: number; count: number } }
  | { type: 'live'; lives: { count: number } }
);
