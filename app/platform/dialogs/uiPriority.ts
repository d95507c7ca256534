import { useEffectEvent, useLayoutEffect } from 'react';

import { Listeners, type Unsubscribe } from '../Listeners';

/**
 * All that comes over the app or keeps its user busy, the most important last. What comes unasked (a toast, an ad, a
 * tip) waits until nothing below it in this list is there.
 */
const order = [
  'toast',
  'ad', // It is a dialog once it is open.
  'work', // A post in the making, a quiz.
  'tip',
  'field', // One that has the focus.
  'sheet', // One that leaves the screen behind it usable.
  'dialog', // Whatever has to be answered or closed first.
  'message', // It waits for nothing: it may tell why a dialog that is still open has failed.
] as const;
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

export const uiPriority = {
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
export function useUiPriority(place: Place, active = true, close?: () => void): void {
  const onClose = useEffectEvent(() => close?.());
  useLayoutEffect(() => (active ? uiPriority.claim(place, () => onClose()) : undefined), [place, active]);
}
