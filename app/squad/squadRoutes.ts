/*
 * Declares the names of the squad feature's routes together with the types of their parameters.
 * The table of screens is typed by these keys, so a route added here needs a screen there.
 */
import type { PlayerListShort } from '../api/generated/playerFragments';
import type { Reward } from '../api/generated/rewards';
import { route } from '../core/navigation/feature';
import type { Changes } from './fantasy/review';
import type { PicturedSquad } from './sharing/ShareSquad';

/**
 * The squad route accepts no parameters at all, while fantasySquad needs an object, even though
 * its fields are optional.
 */
export const squadRoutes = {
  squadsRoot: route(),
  fantasyPromo: route(),
  selectMarketPlatform: route(),
  squadSelector: route(),
  squad: route<{ squad?: { id: string; mySquad?: boolean } } | undefined>(),
  fantasySquad: route<{ id?: string; mySquad?: boolean; platform?: string }>(),
  fantasyTransaction: route<Changes>(),
  shareSquad: route<PicturedSquad & { squadId: string; name: string }>(),
  reward: route<{ reward: Reward; squadId: string }>(),
  userReward: route<{ reward: Reward }>(),
  packsList: route<{ squadId: string; platform: string }>(),
  pack: route<{ squadId: string; packId?: string; platform: string }>(),
  bestPackPlayer: route<{ player?: PlayerListShort | null }>(),
};
