import { createContext } from 'react';

/** In points a millisecond: slower than this, the user reads along. */
const FLING_SPEED = 1;
/** In ms: what a frame may take, and what frames may run over in sum before the list is behind. */
const FRAME_BUDGET = 19;
const MAX_DELAY = 50;
/** A fling has ended after both: after one long frame the time is over before the next scroll is reported. */
const REST = { ms: 120, frames: 3 };
/** Afterwards at most this many parts are drawn in a frame: all at once would show none of them for a second. */
const PARTS_PER_FRAME = 3;

interface Fling {
  lastFast: { time: number; framesSince: number };
  frameBegin: number;
  /** Of the frames before this one. */
  delay: number;
  behind: boolean;
}

const delayOf = ({ delay, frameBegin }: Fling) =>
  Math.max(0, delay + performance.now() - frameBegin - FRAME_BUDGET);

/** Notes when a list is flung faster than the device can draw its rows. It stays behind until the fling ends. */
export class ListPace {
  private last = { offset: 0, time: -Infinity };
  private fling?: Fling;
  private readonly waiting = new Set<() => void>();
  /** Whether the parts held up their frames when they were last drawn. Then the next fling begins behind. */
  private slow = false;

  /** The running frame counts too, so the first slow one is cut short between two rows. */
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

  /** Answers how to stop waiting. */
  whenCaughtUp(listener: () => void): () => void {
    if (this.isBehind()) this.waiting.add(listener);
    else listener();
    return () => void this.waiting.delete(listener);
  }

  // Frames are timed, not scroll events: those of a mouse wheel lie far apart on the fastest device.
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
    // The first part is drawn alone, to be timed.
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
      // Where the list has not moved since, the speed of its next scroll counts from there.
      this.last.time = Math.max(this.last.time, begin);
      this.catchUp();
    });
  }
}

/** The pace of the list that a row stands in. */
export const ListPaceContext = createContext<ListPace | undefined>(undefined);
