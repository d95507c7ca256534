import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { tourRoutes } from './tourRoutes';

export const screens: ScreensOf<typeof tourRoutes> = {
  feedback: Placeholder,
  tutorial: Placeholder,
};
