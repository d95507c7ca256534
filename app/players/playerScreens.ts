import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { playerRoutes } from './playerRoutes';

export const screens: ScreensOf<typeof playerRoutes> = {
  playersList: Placeholder,
  playersListInternal: Placeholder,
  selectorList: Placeholder,
  seasonSelector: Placeholder,
  seasons: Placeholder,
  playerDetails: Placeholder,
  playerCompare: Placeholder,
  playerFeed: Placeholder,
  featuresList: Placeholder,
};
