import { useEffectEvent, useLayoutEffect } from 'react';

import { Listeners, type Unsubscribe } from '../Listeners';

/** All that may come over the app or keep its user busy. Each waits until none that stands after it is there. */
const order = ['toast', 'ad', 'work', 'tip', 'field', 'sheet', 'message', 'dialog'] as const;
type Place = (typeof order)[number];

interface Claim {
  place: Place;
  close?: () => void;
}

let claims: Claim[] = [];
const changes = new Listeners();

function set(next: Claim[]): void {
  claims = next;
  changes.emit();
}

export const rightOfWay = {
  subscribe: changes.add,

  isFree: (place: Place): boolean =>
    claims.every((claim) => order.indexOf(claim.place) <= order.indexOf(place)),

  /** Says that something is there until the answer is called. `close` is for what lies over every screen. */
  claim(place: Place, close?: () => void): Unsubscribe {
    const claim = { place, close };
    set([...claims, claim]);
    return () => claims.includes(claim) && set(claims.filter((other) => other !== claim));
  },

  /** For a screen that opens unasked: it would appear under what is open. */
  closeAll: (): void => [...claims].reverse().forEach(({ close }) => close?.()),
};

/** Claims a place while the caller is drawn and `active`. */
export function useRightOfWay(place: Place, active = true, close?: () => void): void {
  const onClose = useEffectEvent(() => close?.());
  useLayoutEffect(() => (active ? rightOfWay.claim(place, () => onClose()) : undefined), [place, active]);
}
