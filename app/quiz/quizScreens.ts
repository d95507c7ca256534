import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { quizRoutes } from './quizRoutes';

export const screens: ScreensOf<typeof quizRoutes> = {
  cardQuiz: Placeholder,
  quizStore: Placeholder,
  bestPackPlayer: Placeholder,
};
