/*
 * Maps the keys of `tourRoutes` to their components. Only the type of the routes is imported, so
 * this adds no runtime dependency on them.
 */
import type { ScreensOf } from '../core/navigation/feature';
import { FeedbackContainer } from './feedback/FeedbackContainer';
import { TutorialContainer } from './TutorialContainer';
import type { tourRoutes } from './tourRoutes';

export const screens: ScreensOf<typeof tourRoutes> = {
  feedback: FeedbackContainer,
  tutorial: TutorialContainer,
};
