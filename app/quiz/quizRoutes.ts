import { route } from '../core/navigation/feature';

export interface GameItems {
  scoreBoost: number;
  timeFreeze: boolean;
}

export const quizRoutes = {
  cardQuiz: route<GameItems>(),
  /** `running` contains the items that are active in the game from which the store was opened. */
  quizStore: route<{ option: 'general' | 'inGame'; running?: GameItems }>(),
};
