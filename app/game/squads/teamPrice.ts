import { isStarter, type Slotted } from '../pitch/slots.ts';

export interface PricedCard extends Slotted {
  wlReward: boolean;
  tradable: boolean;
  player: { latestPsPrice: number; latestPcPrice: number };
}

/** All consoles share one market. */
export function marketPrice(player: PricedCard['player'], platform: string): number {
  return platform === 'pc' ? player.latestPcPrice : player.latestPsPrice;
}

/** The price at which a squad's card is sold. */
export function cardPrice({ wlReward, tradable, player }: PricedCard, platform: string): number {
  return wlReward || !tradable ? 0 : marketPrice(player, platform);
}

export function calcTeamPrice(cards: readonly PricedCard[], platform: string): number {
  return cards.filter(isStarter).reduce((total, card) => total + cardPrice(card, platform), 0);
}
