/*
 * Assigns a component to each route of the squad feature. The table of routes is imported only as
 * a type, so it guides the compiler without being loaded from here.
 */
import type { ScreensOf } from '../core/navigation/feature';
import { FantasyPromoContainer } from './fantasy/FantasyPromo';
import { FantasySquadContainer } from './fantasy/FantasySquadContainer';
import { FantasyTransactionContainer } from './fantasy/FantasyTransactionContainer';
import { SelectPlatformContainer } from './fantasy/SelectPlatform';
import { PackContainer } from './packs/PackContainer';
import { PacksListContainer } from './packs/PacksListContainer';
import { BestPackPlayerContainer } from './packs/reveal/BestPackPlayer';
import { RewardContainer, UserRewardContainer } from './packs/RewardContainer';
import { SquadContainer } from './screen/SquadContainer';
import { ShareSquadContainer } from './sharing/ShareSquadContainer';
import type { squadRoutes } from './squadRoutes';
import { SquadRoot } from './tab/SquadRoot';
import { SquadSelectorList } from './tab/SquadSelectorList';

/**
 * The annotation checks the keys against squadRoutes. Rename a route in both tables together, and
 * also in the places that name it as a string, such as the props of ShareSquadContainer.
 */
export const screens: ScreensOf<typeof squadRoutes> = {
  squadsRoot: SquadRoot,
  fantasyPromo: FantasyPromoContainer,
  selectMarketPlatform: SelectPlatformContainer,
  squadSelector: SquadSelectorList,
  squad: SquadContainer,
  fantasySquad: FantasySquadContainer,
  fantasyTransaction: FantasyTransactionContainer,
  shareSquad: ShareSquadContainer,
  reward: RewardContainer,
  userReward: UserRewardContainer,
  packsList: PacksListContainer,
  pack: PackContainer,
  bestPackPlayer: BestPackPlayerContainer,
};
