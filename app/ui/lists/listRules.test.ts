/*
 * Tests the small rules behind the app's lists without rendering a list: dotted paths, page
 * merging, first-page variables, search labels, the load-more decision and the reuse of row
 * objects. The functions are called directly with small literals, and one MobX observable stands
 * in for live data. The load-more cases are a table: a string of scroll events is replayed on one
 * guard, and the loads it causes are compared with a string of yes and no.
 */
import { valueAt, withValueAt } from '../../api/dottedPath';
import { isObservable, observable, runInAction } from 'mobx';
import { describe, expect, it, vi } from 'vitest';

import { makeSearchLabel } from '../placeholders/LoaderPlaceholder';
import { LoadMoreGuard } from './pages/LoadMoreGuard';
import { compareById, mergeUniqueLists } from './pages/mergeLists';
import { makePagingVariables } from './pages/usePagedQuery';
import { stableRows } from './rows/useStableRows';

const rows = (...ids: number[]) => ids.map((id) => ({ id }));

// In the last case the path breaks off at `user`, so reading gives undefined and replacing changes
// nothing. A null at the very end of the path, as in the second case, is a value that can be read
// and replaced.
it.each([
  [{ user: [{ id: 1, blocked: [1] }] }, [1], { user: [{ id: 1, blocked: [2] }] }],
  [{ user: [{ blocked: null }] }, null, { user: [{ blocked: [2] }] }],
  [{ user: null }, undefined, { user: null }],
])('reads and replaces a dotted path in %j', (result, value, changed) => {
  expect(valueAt(result, 'user.0.blocked')).toEqual(value);
  expect(withValueAt(result, 'user.0.blocked', [2])).toEqual(changed);
});

it('merges pages', () => {
  // Only the second list is filtered, so the repeated 1 of the first survives. The 2 is already
  // known, the first 3 is added, and the second 3 then matches that one.
  expect(mergeUniqueLists(rows(1, 1, 2), rows(2, 3, 3), compareById)).toEqual(rows(1, 1, 2, 3));
});

it('makes first-page variables and search labels', () => {
  // A page size of 0 is kept, because the default of 20 replaces only an absent argument.
  expect([makePagingVariables(), makePagingVariables(0)]).toEqual([
    { first: 20, offset: 0 },
    { first: 0, offset: 0 },
  ]);
  expect([makeSearchLabel(''), makeSearchLabel('Rui')]).toEqual(['', 'Searching for "Rui" ...']);
});

// "end!" is an end whose page fails to load.
it.each([
  ['none before the first scroll', true, 'end end', 'no no'],
  ['one page per scroll', true, 'scroll end end', 'no yes no'],
  ['an end that was ignored loads its page at the next scroll', true, 'end scrollAtEnd end', 'no yes no'],
  ['but only once', true, 'end scrollAtEnd scrollAtEnd', 'no yes no'],
  ['and not when the list is no longer at its end', true, 'end scroll end', 'no no yes'],
  [
    'a page that failed to load is requested again',
    true,
    'scroll end! scrollAtEnd scrollAtEnd',
    'no yes yes no',
  ],
  ['without the rule, every end loads a page', false, 'end end scrollAtEnd', 'yes yes no'],
  ['and so does a scroll after a page that failed to load', false, 'end! scrollAtEnd', 'yes yes'],
])('load-more guard: %s', async (_, onePerScroll, events, expected) => {
  // One guard lives through the whole string of events, since each answer depends on what came
  // before.
  const guard = new LoadMoreGuard({ onePerScroll });
  const loads: string[] = [];
  for (const event of events.split(' ')) {
    // A fresh mock for each event, so its call count belongs to that event alone.
    const loadMore = vi.fn(() => event !== 'end!');
    if (event.startsWith('end')) guard.endReached(loadMore);
    else guard.scrollBegan(event === 'scrollAtEnd', loadMore);
    // The guard learns of a failed page in a promise callback. Without this turn, the next event
    // would come before the guard knows that it still owes a page.
    await Promise.resolve();
    loads.push(loadMore.mock.calls.length > 0 ? 'yes' : 'no');
  }
  expect(loads.join(' ')).toBe(expected);
});

describe('stable rows', () => {
  it('keeps the list while its rows are the same', () => {
    const before = rows(1, 2);
    expect(stableRows(before, [...before])).toBe(before);
    expect(stableRows(before, before.slice(1))).toEqual(rows(2));
  });

  it('makes only observable rows plain, and copies one again only after it has changed', () => {
    const [plain, live] = [{ id: 1 }, observable({ id: 2 })];
    const first = stableRows([], [plain, live]);
    expect(first[0]).toBe(plain);
    expect(isObservable(first[1])).toBe(false);
    // The live row was copied, so it is not the same object as its source, yet the unchanged list
    // must still be recognised and returned itself.
    expect(stableRows(first, [plain, live])).toBe(first);
    runInAction(() => (live.id = 3));
    expect(stableRows(first, [plain, live])).toEqual(rows(1, 3));
  });

  it("follows a screen's own change test", () => {
    const before = rows(1, 2);
    // The row with id 1 is a new object, but by this test it has not changed, so the old object
    // stays in the list.
    const after = stableRows(before, rows(1, 3), (a, b) => a.id !== b.id);
    expect(after[0]).toBe(before[0]);
    expect(after[1]).toEqual({ id: 3 });
  });
});
