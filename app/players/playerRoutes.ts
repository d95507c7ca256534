import { route } from '../core/navigation/feature';

export const playerRoutes = {
  playersList: route<object | undefined>(),
  playersListInternal: route<object | undefined>(),
  selectorList: route<{ type: string }>(),
  seasonSelector: route(),
  seasons: route<{ player: { globalId: string; fullname: string }; selectorMode?: boolean }>(),
  playerDetails: route<{ id: string; season?: string; fullname: string; platform: string }>(),
  playerCompare: route<object>(),
  playerFeed: route<{ playerId: string; season: string }>(),
  featuresList: route<{ postId: string }>(),
};
