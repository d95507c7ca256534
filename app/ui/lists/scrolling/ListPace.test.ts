/*
 * Drives `ListPace` with a fake clock and a hand-run queue of animation frames, so that the length
 * of each frame is exact. `scroll` plays 30 frames and returns the pace with its fling still open
 * if the speed was high enough. The tests then add frames without fast scrolling to let the fling
 * end, and watch when the postponed parts are rendered.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { ListPace } from './ListPace';

let now: number;
let due: (() => void)[];

beforeEach(() => {
  [now, due] = [0, []];
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  vi.stubGlobal('requestAnimationFrame', (callback: () => void) => due.push(callback));
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

interface Scroll {
  frameMs: number;
  /** In points per millisecond. */
  speed: number;
  framesPerEvent?: number;
}

function frame(ms: number) {
  now += ms;
  // `splice(0)` empties the queue first, so a callback that requests another frame gets it in the
  // next call, not in this loop.
  for (const callback of due.splice(0)) callback();
}

function scroll({ frameMs, speed, framesPerEvent = 1 }: Scroll): ListPace {
  const pace = new ListPace();
  for (let count = 0; count < 30; count++) {
    frame(frameMs);
    if (count % framesPerEvent === 0) pace.scrolled(now * speed);
  }
  return pace;
}

// At 33 ms, each frame adds 33 - 19 = 14 ms of delay, so four exceed the limit of 50. At 300 ms, a
// fast event follows each frame and resets the frame count before it reaches 3.
test.each<[string, Scroll, boolean]>([
  ['a fling at the full rate', { frameMs: 17, speed: 4 }, false],
  ['a fling at half the rate', { frameMs: 33, speed: 4 }, true],
  ['the same upwards', { frameMs: 33, speed: -4 }, true],
  ['frames longer than the pause that ends a fling', { frameMs: 300, speed: 4 }, true],
  ['slow scrolling on a slow device', { frameMs: 100, speed: 0.5 }, false],
  ['a mouse wheel on a fast device', { frameMs: 17, speed: 2, framesPerEvent: 5 }, false],
])('%s', (_name, how, isBehind) => {
  expect(scroll(how).isBehind()).toBe(isBehind);
});

test('a list falls behind within its first long frame', () => {
  const pace = scroll({ frameMs: 17, speed: 4 });
  // Only the clock moves and no callback runs: the unfinished frame alone counts 100 - 19 = 81 ms.
  now += 100;
  expect(pace.isBehind()).toBe(true);
});

test.each([
  ['three per frame, after the first alone', 17, [1, 3, 3]],
  ['one per frame on a slow device', 60, [1, 1, 1]],
])('postponed parts are rendered oldest first: %s', (_name, frameMs, expected) => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const parts = Array.from({ length: 9 }, (_, index) => index);
  const rendered: number[] = [];
  for (const part of parts) pace.whenCaughtUp(() => rendered.push(part));
  const counts = Array.from({ length: 12 }, () => {
    const before = rendered.length;
    frame(frameMs);
    return rendered.length - before;
  });
  // Frames before the end of the fling render nothing and are dropped. At 17 ms it ends in the
  // eighth frame, 136 ms after the last fast event.
  expect(counts.filter(Boolean).slice(0, 3)).toEqual(expected);
  expect(rendered).toEqual(parts.slice(0, rendered.length));
});

test.each([
  ['as behind if rendering was slow', 60, true],
  ['as on time if it was fast', 17, false],
])('the next fling begins %s', (_name, frameMs, isBehind) => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const end = now * 4;
  for (let part = 0; part < 9; part++) pace.whenCaughtUp(() => {});
  for (let count = 0; count < 12; count++) frame(frameMs);
  // The speed is measured from the last rendered batch, one frame ago: 68 points in 17 ms is a
  // fling, but over the 204 ms since the last event it would not be.
  pace.scrolled(end - 4 * frameMs);
  expect(pace.isBehind()).toBe(isBehind);
});

test('a list that moves on slowly after the fling renders the postponed parts', () => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const rendered = vi.fn();
  for (let part = 0; part < 9; part++) pace.whenCaughtUp(() => rendered());
  // 8 points in 17 ms is below the fling speed, so these events do not prolong the fling.
  for (let offset = now * 4, count = 0; count < 20; count++) {
    frame(17);
    pace.scrolled((offset += 8));
  }
  expect(rendered).toHaveBeenCalledTimes(9);
});

test('it catches up when the fling has ended, not after one long frame, and then stops measuring frames', () => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const [waiting, gone] = [vi.fn(), vi.fn()];
  pace.whenCaughtUp(waiting);
  pace.whenCaughtUp(gone)();
  // 500 ms is past the 120 ms of rest, but this is only the first of the three frames also needed.
  frame(500);
  expect(waiting).not.toHaveBeenCalled();

  frame(17);
  frame(17);
  expect(pace.isBehind()).toBe(false);
  expect(waiting).toHaveBeenCalledOnce();
  expect(gone).not.toHaveBeenCalled();
  frame(17);
  expect(due).toEqual([]);
});
