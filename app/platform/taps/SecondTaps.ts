const DOUBLE_TAP_MS = 400;
const SAME_PLACE = 24;

export interface Tap {
  x: number;
  y: number;
  /** When the finger came down, by the system's clock: the app may have been busy since. */
  time: number;
}

/** Finds the second half of a double tap whose first half has changed what lies under the finger. */
export class SecondTaps {
  #last: Tap = { x: 0, y: 0, time: -Infinity };
  #watching = false;

  watch(): void {
    this.#watching = true;
  }

  /** Hears of every tap, and answers whether this one must press nothing. */
  isSecond(tap: Tap): boolean {
    const { x, y, time } = this.#last;
    this.#last = tap;
    this.#watching &&= tap.time - time < DOUBLE_TAP_MS && Math.hypot(tap.x - x, tap.y - y) < SAME_PLACE;
    return this.#watching;
  }
}
