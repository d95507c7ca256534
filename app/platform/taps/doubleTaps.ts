import { DOUBLE_TAP_MS } from './tapLimits';

const SAME_PLACE = 24;

export interface Tap {
  x: number;
  y: number;
  /** When the finger came down, by the system's clock. A busy app may handle the tap later. */
  time: number;
}

/** Returns a function that tells for each tap whether it is the second half of a double tap. */
export function findDoubleTaps(): (tap: Tap) => boolean {
  let last: Tap = { x: 0, y: 0, time: -Infinity };
  return (tap) => {
    const { x, y, time } = last;
    last = tap;
    return tap.time - time < DOUBLE_TAP_MS && Math.hypot(tap.x - x, tap.y - y) < SAME_PLACE;
  };
}

/** Finds the second half of a double tap if the first half has put something else under the finger. */
export class SecondTaps {
  #watching = false;

  watch(): void {
    this.#watching = true;
  }

  /** Must be called for every tap. Returns true if the tap must press nothing. */
  drops(repeats: boolean): boolean {
    this.#watching &&= repeats;
    return this.#watching;
  }
}
