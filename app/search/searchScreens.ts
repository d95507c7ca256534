import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { searchRoutes } from './searchRoutes';

export const screens: ScreensOf<typeof searchRoutes> = {
  searchRoot: Placeholder,
};
