import { createContext } from 'react';

/** In points per millisecond. Below this speed, the user can read the rows. */
const FLING_SPEED = 1;
/** In ms: the time for a frame, and the total delay of the frames after which the list is behind. */
const FRAME_BUDGET = 19;
const MAX_DELAY = 50;
/** A fling has ended after both: one long frame can take that time before the next scroll event. */
const REST = { ms: 120, frames: 3 };
/** Parts rendered per frame after a fling. All at once would block the screen for up to a second. */
const PARTS_PER_FRAME = 3;

interface Fling {
  lastFast: { time: number; framesSince: number };
  frameBegin: number;
  /** The total delay of the frames before this one. */
  delay: number;
  behind: boolean;
}

const delayOf = ({ delay, frameBegin }: Fling) =>
  Math.max(0, delay + performance.now() - frameBegin - FRAME_BUDGET);

/** Detects that a list is flung faster than it can render. It counts as behind until the fling ends. */
export class ListPace {
  private last = { offset: 0, time: -Infinity };
  private fling?: Fling;
  private readonly waiting = new Set<() => void>();
  /** Whether the parts were slow to render the last time. If so, the next fling begins as behind. */
  private slow = false;

  /** Counts the current frame too, so even the first slow frame stops rendering costly parts. */
  isBehind(): boolean {
    const { fling } = this;
    return !!fling && (fling.behind ||= delayOf(fling) > MAX_DELAY);
  }

  scrolled(offset: number): void {
    const time = performance.now();
    const isFast = Math.abs(offset - this.last.offset) > FLING_SPEED * (time - this.last.time);
    this.last = { offset, time };
    if (!isFast) return;
    const lastFast = { time, framesSince: 0 };
    if (this.fling) this.fling.lastFast = lastFast;
    else this.watch((this.fling = { lastFast, frameBegin: time, delay: 0, behind: this.slow }));
  }

  /** Calls the listener when the list is no longer behind. Returns a function to cancel that. */
  whenCaughtUp(listener: () => void): () => void {
    if (this.isBehind()) this.waiting.add(listener);
    else listener();
    return () => void this.waiting.delete(listener);
  }

  // Measures frames, not scroll events: a mouse wheel sends few of those even on a fast device.
  private watch(fling: Fling) {
    requestAnimationFrame(() => {
      const now = performance.now();
      const { lastFast } = fling;
      if (++lastFast.framesSince >= REST.frames && now - lastFast.time >= REST.ms) return this.endFling();
      fling.delay = delayOf(fling);
      fling.frameBegin = now;
      this.watch(fling);
    });
  }

  private endFling() {
    this.fling = undefined;
    // The first part is rendered alone, to measure its time.
    this.slow = this.waiting.size > 0;
    this.catchUp();
  }

  private catchUp() {
    const parts = [...this.waiting].slice(0, this.slow ? 1 : PARTS_PER_FRAME);
    if (parts.length === 0 || this.fling) return;
    const begin = performance.now();
    for (const listener of parts) {
      this.waiting.delete(listener);
      listener();
    }
    requestAnimationFrame(() => {
      this.slow = performance.now() - begin > 2 * FRAME_BUDGET;
      // If the list has not moved since, the speed of the next scroll is measured from this time on.
      this.last.time = Math.max(this.last.time, begin);
      this.catchUp();
    });
  }
}

/** The `ListPace` of the list around a row. */
export const ListPaceContext = createContext<ListPace | undefined>(undefined);
