import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { quizRoutes } from './quizRoutes';
import { BestPackPlayerContainer } from './reveal/BestPackPlayer';

export const screens: ScreensOf<typeof quizRoutes> = {
  cardQuiz: Placeholder,
  quizStore: Placeholder,
  bestPackPlayer: BestPackPlayerContainer,
};
