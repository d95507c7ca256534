import type { ScreensOf } from '../core/navigation/feature';
import { CardQuizContainer } from './game/CardQuizContainer';
import type { quizRoutes } from './quizRoutes';
import { QuizStoreContainer } from './store/QuizStoreContainer';

export const screens: ScreensOf<typeof quizRoutes> = {
  cardQuiz: CardQuizContainer,
  quizStore: QuizStoreContainer,
};
