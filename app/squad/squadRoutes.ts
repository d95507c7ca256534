import type { Reward } from '../api/generated/rewards';
import { route } from '../core/navigation/feature';

export const squadRoutes = {
  squadsRoot: route(),
  fantasyPromo: route(),
  selectMarketPlatform: route(),
  squadSelector: route(),
  squad: route<{ squad?: { id: string; mySquad?: boolean } } | undefined>(),
  fantasySquad: route<{ id?: string; mySquad?: boolean; platform?: string }>(),
  fantasyTransaction: route<object>(),
  shareSquad: route<object>(),
  reward: route<{ reward: Reward; squadId: string }>(),
  userReward: route<{ reward: Reward }>(),
  packsList: route<{ squadId: string; platform: string }>(),
  pack: route<{ squadId: string; packId?: string; platform: string }>(),
};
