import { useState } from 'react';

import { cardInSlot, positionIndex } from '../../game/tables';
import type { SquadCard } from '../model/squadCard';

export type OnSwap = (card: SquadCard, occupantIndex: number, targetSlot: number) => void;

interface Exchange {
  playerId: string;
  from: number;
  to: number;
}

/** Optimistic swap: after a drop, both cards move to their new slots before the parent changes `cards`. */
export function useExchange(cards: readonly SquadCard[], onSwap: OnSwap | undefined) {
  const [exchange, setExchange] = useState<Exchange>();
  const moving = exchange && cardInSlot(cards, exchange.from);
  // The parent has changed its cards in the meantime.
  if (exchange && moving?.player.id !== exchange.playerId) setExchange(undefined);

  return {
    shownSlot(card: SquadCard): number {
      const slot = positionIndex(card.squadPosition);
      if (slot === exchange?.from) return exchange.to;
      return slot === exchange?.to ? exchange.from : slot;
    },

    /** Returns whether the drop was accepted. */
    begin(card: SquadCard, to: number): boolean {
      const from = positionIndex(card.squadPosition);
      if (exchange || to < 0 || to === from) return false;
      setExchange({ playerId: card.player.id, from, to });
      return true;
    },

    /** Reports the swap. If the parent leaves its cards as they are, both glide back. */
    finish(landed: SquadCard): void {
      if (!exchange || !moving || landed.player.id !== exchange.playerId) return;
      const occupant = cardInSlot(cards, exchange.to);
      onSwap?.(moving, occupant ? cards.indexOf(occupant) : -1, exchange.to);
      setExchange(undefined);
    },
  };
}
