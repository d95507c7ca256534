import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { squadRoutes } from './squadRoutes';

export const screens: ScreensOf<typeof squadRoutes> = {
  squadsRoot: Placeholder,
  fantasyPromo: Placeholder,
  selectMarketPlatform: Placeholder,
  squadSelector: Placeholder,
  squad: Placeholder,
  fantasySquad: Placeholder,
  fantasyTransaction: Placeholder,
  shareSquad: Placeholder,
  reward: Placeholder,
  userReward: Placeholder,
  packsList: Placeholder,
  pack: Placeholder,
};
