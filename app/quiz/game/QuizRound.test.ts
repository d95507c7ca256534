/*
 * Tests how a round ends and what it costs, with fake timers that also drive Date.now. Each test
 * deals one easy card of 30 s from a game with 3 lives, and `events` collects results and pulses
 * in the order in which the round reports them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { CardQuizConfig } from './CardQuizConfig';
import { CardQuizStore } from './CardQuizStore';
import { QuizRound } from './QuizRound';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function deal() {
  const game = new CardQuizStore(3, 'easy', 1, false, CardQuizConfig);
  const events: string[] = [];
  const round = new QuizRound(game, 'Émile Varga', {
    now: () => Date.now(),
    showResult: (result) => events.push(result),
    warn: () => events.push('pulse'),
  });
  return { game, round, events, stop: round.start() };
}

// The empty pick is ignored and case doesn't matter. The first real pick decides: in the last row
// the right name comes too late.
test.each([
  [['', 'éMILE VARGA'], 'success', 20, 3],
  [['Émile Varga', 'Somebody Else', 'Émile Varga'], 'success', 20, 3],
  [['Varga', 'Émile Varga'], 'failed', 0, 2],
])('the picks %j end a card once, as %s', (picks, result, points, lives) => {
  const { game, round, events } = deal();
  // Passes the method without its object, which works only because QuizRound binds its methods.
  picks.forEach(round.pick);
  vi.advanceTimersByTime(60_000);
  expect([round.state, game.scores, game.lives.count, events]).toEqual([result, points, lives, [result]]);
});

test('the pulse comes 5 s before the circle reaches 0, the timeout half a second after', () => {
  const { game, round, events } = deal();
  // Now 5.1 s are left, just above the warning limit. At 30.4 s the circle is at 0 but the grace
  // time still runs; at 30.5 s it is over.
  vi.advanceTimersByTime(24_900);
  expect(events).toEqual([]);
  vi.advanceTimersByTime(5500);
  expect([round.remaining, events]).toEqual([0, ['pulse']]);
  vi.advanceTimersByTime(100);
  expect([game.lives.count, events]).toEqual([2, ['pulse', 'timeout']]);
});

test('time spent outside the app counts, though no timer ran', () => {
  const { round } = deal();
  // Moves the clock without running a timer. The pick itself checks the time first, so even the
  // right name is too late.
  vi.setSystemTime(Date.now() + 31_000);
  round.pick('Émile Varga');
  expect(round.state).toBe('timeout');
});

test('a freeze stops the circle and the timeout, but not the pulse', () => {
  const { game, round, events } = deal();
  vi.advanceTimersByTime(10_000);
  game.setTimeFreeze(true);
  vi.advanceTimersByTime(60_000);
  // The circle stays at the 20 s left when the freeze began, while the pulse still follows the
  // real clock.
  expect([round.state, round.remaining, events]).toEqual(['active', 20_000, ['pulse']]);
});

test('a skip costs one life, without a message', () => {
  const { game, round, events } = deal();
  round.skip();
  // The round is already over, so this second skip costs nothing.
  round.skip();
  expect([round.state, game.lives.count, events]).toEqual(['failed', 2, []]);
});

test('a card that is no longer shown never times out', () => {
  const { events, stop } = deal();
  stop();
  vi.advanceTimersByTime(60_000);
  expect(events).toEqual([]);
});
