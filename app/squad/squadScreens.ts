import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import { FantasySquadContainer } from './fantasy/FantasySquadContainer';
import { FantasyTransactionContainer } from './fantasy/FantasyTransactionContainer';
import { SquadContainer } from './screen/SquadContainer';
import { ShareSquadContainer } from './sharing/ShareSquadContainer';
import type { squadRoutes } from './squadRoutes';

export const screens: ScreensOf<typeof squadRoutes> = {
  squadsRoot: Placeholder,
  fantasyPromo: Placeholder,
  selectMarketPlatform: Placeholder,
  squadSelector: Placeholder,
  squad: SquadContainer,
  fantasySquad: FantasySquadContainer,
  fantasyTransaction: FantasyTransactionContainer,
  shareSquad: ShareSquadContainer,
  reward: Placeholder,
  userReward: Placeholder,
  packsList: Placeholder,
  pack: Placeholder,
};
