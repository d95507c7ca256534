import { DOUBLE_TAP_MS } from './tapLimits';

const SAME_PLACE = 24;

export interface Tap {
  x: number;
  y: number;
  /** When the finger came down, by the system's clock: the app may have been busy since. */
  time: number;
}

/** Answers of each tap whether it repeats the one before. */
export function findDoubleTaps(): (tap: Tap) => boolean {
  let last: Tap = { x: 0, y: 0, time: -Infinity };
  return (tap) => {
    const { x, y, time } = last;
    last = tap;
    return tap.time - time < DOUBLE_TAP_MS && Math.hypot(tap.x - x, tap.y - y) < SAME_PLACE;
  };
}

/** Finds the rest of a double tap whose first half has changed what lies under the finger. */
export class SecondTaps {
  #watching = false;

  watch(): void {
    this.#watching = true;
  }

  /** Hears of every tap, and answers whether this one must press nothing. */
  drops(repeats: boolean): boolean {
    this.#watching &&= repeats;
    return this.#watching;
  }
}
