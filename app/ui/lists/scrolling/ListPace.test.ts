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

test.each<[string, Scroll, boolean]>([
  ['a fling at the full rate', { frameMs: 17, speed: 4 }, false],
  ['a fling at half the rate', { frameMs: 33, speed: 4 }, true],
  ['the same upwards', { frameMs: 33, speed: -4 }, true],
  ['frames longer than the rest that ends a fling', { frameMs: 300, speed: 4 }, true],
  ['reading along on a slow device', { frameMs: 100, speed: 0.5 }, false],
  ['a mouse wheel on a fast device', { frameMs: 17, speed: 2, framesPerEvent: 5 }, false],
])('%s', (_name, how, isBehind) => {
  expect(scroll(how).isBehind()).toBe(isBehind);
});

test('a list falls behind within its first long frame', () => {
  const pace = scroll({ frameMs: 17, speed: 4 });
  now += 100;
  expect(pace.isBehind()).toBe(true);
});

test.each([
  ['three in a frame, the first alone', 17, [1, 3, 3]],
  ['one in a frame on a slow device', 60, [1, 1, 1]],
])('postponed parts are rendered oldest first: %s', (_name, frameMs, expected) => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const parts = Array.from({ length: 9 }, (_, index) => index);
  const drawn: number[] = [];
  for (const part of parts) pace.whenCaughtUp(() => drawn.push(part));
  const counts = Array.from({ length: 12 }, () => {
    const before = drawn.length;
    frame(frameMs);
    return drawn.length - before;
  });
  expect(counts.filter(Boolean).slice(0, 3)).toEqual(expected);
  expect(drawn).toEqual(parts.slice(0, drawn.length));
});

test.each([
  ['behind where drawing had held up the frames', 60, true],
  ['anew where it had not', 17, false],
])('the next fling begins %s', (_name, frameMs, isBehind) => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const end = now * 4;
  for (let part = 0; part < 9; part++) pace.whenCaughtUp(() => {});
  for (let count = 0; count < 12; count++) frame(frameMs);
  pace.scrolled(end - 4 * frameMs);
  expect(pace.isBehind()).toBe(isBehind);
});

test('a list that moves on slowly after the fling renders the postponed parts', () => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const drawn = vi.fn();
  for (let part = 0; part < 9; part++) pace.whenCaughtUp(() => drawn());
  for (let offset = now * 4, count = 0; count < 20; count++) {
    frame(17);
    pace.scrolled((offset += 8));
  }
  expect(drawn).toHaveBeenCalledTimes(9);
});

test('it catches up once the fling has ended, not after one long frame, and then stops watching', () => {
  const pace = scroll({ frameMs: 33, speed: 4 });
  const [waiting, gone] = [vi.fn(), vi.fn()];
  pace.whenCaughtUp(waiting);
  pace.whenCaughtUp(gone)();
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
