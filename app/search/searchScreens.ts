import type { ScreensOf } from '../core/navigation/feature';
import { SearchContainer } from './SearchContainer';
import type { searchRoutes } from './searchRoutes';

export const screens: ScreensOf<typeof searchRoutes> = {
  searchRoot: SearchContainer,
};
