/*
 * Tests the order in which a deck deals its cards and how it recovers from a bad first block.
 * Plain numbers stand for the players, since the deck never looks inside a card.
 */
import { when } from 'mobx';
import { expect, test, vi } from 'vitest';

import { QuizDeck } from './QuizDeck';

vi.mock('../../core/errors/logError');

const ranks = (length: number) => Array.from({ length }, (_, rank) => rank);

async function play(deck: QuizDeck<number>, count: number) {
  const played: number[] = [];
  while (played.length < count) {
    // The deck is empty between two blocks, until the next one has loaded.
    await when(() => deck.cards.length > 0);
    played.push(deck.cards[0]!);
    deck.next();
  }
  return played;
}

test('ten of each hundred are played, a short block completely, and then the list starts again', async () => {
  const deck = new QuizDeck(async (page) => ranks(203).slice(page * 100, page * 100 + 100));
  await deck.load();
  const played = await play(deck, 24);
  // The blocks hold 100, 100 and 3 ranks, so 10, 10 and 3 cards are played. Page 3 is empty, which
  // sends the deck back to page 0.
  expect(played.map((rank) => Math.floor(rank / 100)).join('')).toBe('000000000011111111112220');
  expect(new Set(played.slice(0, 23)).size).toBe(23);
  expect(played.slice(0, 10)).not.toEqual(ranks(10));
});

test.each([
  ['fails', () => Promise.reject(new Error('Offline'))],
  ['is empty', async () => []],
])('a first block that %s can be fetched again', async (_, firstResponse) => {
  const fetchPage = vi.fn(async (_page: number) => [7]).mockImplementationOnce(firstResponse);
  const deck = new QuizDeck(fetchPage);
  await deck.load();
  expect(deck.failed).toBe(true);
  // The second call returns early because the first is still loading, so there is one new fetch,
  // not two.
  await Promise.all([deck.load(), deck.load()]);
  expect([deck.failed, deck.cards, fetchPage.mock.calls]).toEqual([false, [7], [[0], [0]]]);
});
