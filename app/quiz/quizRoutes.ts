import type { PlayerListShort } from '../api/generated/playerFragments';
import { route } from '../core/navigation/feature';

export const quizRoutes = {
  cardQuiz: route<{ scoreBoost: number; timeFreeze: boolean }>(),
  quizStore: route<{ option: 'general' | 'inGame' }>(),
  bestPackPlayer: route<{ player?: PlayerListShort | null }>(),
};
