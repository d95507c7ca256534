import { isStarter, type Slotted } from './slots.ts';

export interface PricedCard extends Slotted {
  wlReward: boolean;
  tradable: boolean;
  player: { latestPsPrice: number; latestPcPrice: number };
}

/** What a squad's card sells for. All consoles share one market. */
export function cardPrice({ wlReward, tradable, player }: PricedCard, platform: string): number {
  if (wlReward || !tradable) return 0;
  return platform === 'pc' ? player.latestPcPrice : player.latestPsPrice;
}

export function calcTeamPrice(cards: readonly PricedCard[], platform: string): number {
  return cards.filter(isStarter).reduce((total, card) => total + cardPrice(card, platform), 0);
}
