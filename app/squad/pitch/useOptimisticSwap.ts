import { useState } from 'react';

import { cardInSlot, positionIndex } from '../../game/tables';
import type { SquadCard } from '../model/squadCard';

export type OnSwap = (card: SquadCard, occupantIndex: number, targetSlot: number) => void;

interface Swap {
  playerId: string;
  from: number;
  to: number;
}

/** Optimistic swap: after a drop, both cards move to their new slots before the parent changes `cards`. */
export function useOptimisticSwap(cards: readonly SquadCard[], onSwap: OnSwap | undefined) {
  const [swap, setSwap] = useState<Swap>();
  const moving = swap && cardInSlot(cards, swap.from);
  // The parent has changed its cards in the meantime.
  if (swap && moving?.player.id !== swap.playerId) setSwap(undefined);

  return {
    shownSlot(card: SquadCard): number {
      const slot = positionIndex(card.squadPosition);
      if (slot === swap?.from) return swap.to;
      return slot === swap?.to ? swap.from : slot;
    },

    /** Returns whether the drop was accepted. */
    begin(card: SquadCard, to: number): boolean {
      const from = positionIndex(card.squadPosition);
      if (swap || to < 0 || to === from) return false;
      setSwap({ playerId: card.player.id, from, to });
      return true;
    },

    /** Reports the swap. If the parent leaves its cards as they are, both glide back. */
    finish(landed: SquadCard): void {
      if (!swap || !moving || landed.player.id !== swap.playerId) return;
      const occupant = cardInSlot(cards, swap.to);
      onSwap?.(moving, occupant ? cards.indexOf(occupant) : -1, swap.to);
      setSwap(undefined);
    },
  };
}
