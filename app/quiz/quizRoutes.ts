import { route } from '../core/navigation/feature';

export interface GameItems {
  scoreBoost: number;
  timeFreeze: boolean;
}

export const quizRoutes = {
  cardQuiz: route<GameItems>(),
  /** `running` is what already acts on the game that the store was opened from. */
  quizStore: route<{ option: 'general' | 'inGame'; running?: GameItems }>(),
};
