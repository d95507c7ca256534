// @vitest-environment happy-dom
import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { from } from 'rxjs';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';

import { crashLog } from '../../../platform/tracking/crashLog';
import type { MergeRows } from './loadMore';
import { type PagedQuery, usePagedQuery } from './usePagedQuery';

type Row = { id: string };
/**
 * The list may be null, as a server can answer with no list at all.
 */
type Rows = { rows: Row[] | null };

const ROWS: TypedDocumentNode<Rows, { text: string; first: number; offset: number }> = gql`
  query Rows($text: String, $first: Int, $offset: Int) {
    rows(text: $text, first: $first, offset: $offset) {
      id
    }
  }
`;

const logged = vi.spyOn(crashLog, 'record').mockImplementation(() => {});
const contexts = () => logged.mock.calls.map(([context]) => context);
beforeEach(() => void logged.mockClear());

/** Runs the hook on a real client whose requests the test answers. Rows are written as letters. */
async function openList(merge?: MergeRows<Row>) {
  // Requests stay open until a test settles them, so answers can come in any order. A request's
  // index is its place in the order of sending.
  const requests: { offset: number; first: number; settle(answer: string | null | Error): void }[] = [];
  const link = new ApolloLink(({ variables: { offset, first } }) =>
    from(
      new Promise<string | null | Error>((settle) => requests.push({ offset, first, settle })).then(
        (answer) => {
          if (answer instanceof Error) throw answer;
          // "ab" becomes two rows, an empty string an empty list, and null a null list.
          return {
            data: {
              rows:
                answer?.match(/./g)?.map((id) => ({ __typename: 'Row', id })) ?? (answer === '' ? [] : null),
            },
          };
        },
      ),
    ),
  );
  const client = new ApolloClient({ link, cache: new InMemoryCache() });
  const rendered: PagedQuery<Row>[] = [];
  function List({ text, skip }: { text: string; skip?: boolean }) {
    // The first page has 3 rows and later ones 2, so the log of requests shows which kind was
    // sent: "0+3" or "3+2".
    const variables = { text, first: 3, offset: 0 };
    const props = usePagedQuery(ROWS, { variables, path: 'rows', pageSize: 2, merge, skip });
    useEffect(() => void rendered.push(props));
    return null;
  }
  const root = createRoot(document.createElement('div'));
  onTestFinished(() => root.unmount());

  const list = {
    props: () => rendered.at(-1)!,
    requested: () => requests.map(({ offset, first }) => `${offset}+${first}`),
    search: (text: string, skip?: boolean) =>
      root.render(
        <ApolloProvider client={client}>
          <List text={text} skip={skip} />
        </ApolloProvider>,
      ),
    // Requests are sent some time after the call that causes them, so this waits until the one
    // with this index exists.
    answer: async (index: number, answer: string | null | Error) =>
      (await vi.waitUntil(() => requests[index])).settle(answer),
    shows: (ids: string, networkStatus = 7) =>
      expect
        .poll(
          () => [
            rendered
              .at(-1)
              ?.items.map(({ id }) => id)
              .join(''),
            rendered.at(-1)?.networkStatus,
          ],
          { timeout: 10_000 },
        )
        .toEqual([ids, networkStatus]),
    // Does not await `onLoadMore`, which settles only after the test has answered. Status 3 shows
    // that the page is in flight.
    async loadMore(held: string) {
      list.props().onLoadMore();
      await list.shows(held, 3);
    },
  };
  // Every test starts with the rows "abc" and request 0 used up, so its own first request has
  // index 1.
  list.search('');
  await list.answer(0, 'abc');
  await list.shows('abc');
  return list;
}

it('requests the next page at the offset of the loaded rows, and nothing while a request is in flight', async () => {
  const list = await openList();
  await list.loadMore('abc');
  expect(list.props().fetchingMore).toBe(true);
  // This second call must send nothing, or "3+2" would appear twice in the log below.
  list.props().onLoadMore();
  await list.answer(1, 'cd');
  await list.shows('abcd');
  // The offset counts the rows held, not those received: "abc" and "cd" make four different rows,
  // so the next request starts at 4 and not at 5.
  await list.loadMore('abcd');
  await list.answer(2, '');
  await list.shows('abcd');
  expect(list.requested()).toEqual(['0+3', '3+2', '4+2']);
});

// In the first case offset 3 brings two known rows, so the next request starts at 5. That brings
// one known row, so the next starts at 6, where "de" is new and ends the search. An empty or null
// page ends it too, and after five pages it stops in any case.
it.each([
  ['until a new row comes', ['ab', 'c', 'de'], 'abcde', ['3+2', '5+2', '6+2']],
  ['until an empty page', ['ab', ''], 'abc', ['3+2', '5+2']],
  ['until a null page', ['ab', null], 'abc', ['3+2', '5+2']],
  ['five pages at most', ['a', 'a', 'a', 'a', 'a'], 'abc', ['3+2', '4+2', '5+2', '6+2', '7+2']],
])('goes on after a page of known rows %s', async (_, pages, rows, requested) => {
  const list = await openList();
  await list.loadMore('abc');
  // The answers must go in order, since a further page is requested only after the one before it
  // has proved to hold known rows.
  for (const [index, page] of pages.entries()) await list.answer(index + 1, page);
  await list.shows(rows);
  expect(list.requested().slice(1)).toEqual(requested);
});

const failingMerge = () => {
  throw new Error('bad merge');
};

// Either failure leaves the rows, a ready status and no error on the screen. The only trace is one
// log entry.
it.each([
  ['request', undefined, new Error('offline')],
  ['merge', failingMerge, 'de'],
])('only logs a failed %s of a page', async (_, merge, answer) => {
  const list = await openList(merge);
  await list.loadMore('abc');
  await list.answer(1, answer);
  await list.shows('abc');
  await expect.poll(contexts).toEqual(['Load more']);
  expect(list.props().error).toBeNull();
});

it('drops a late page of the previous search', async () => {
  const list = await openList();
  await list.loadMore('abc');
  list.search('other');
  // Index 1 is the page of the old search, still open, and index 2 is the first load of the new
  // one.
  await list.answer(2, 'xyz');
  // Waits until the new rows are on the screen, so that the old page really comes late.
  await expect.poll(() => list.props().items[0]?.id).toBe('x');
  await list.answer(1, 'de');
  await list.shows('xyz');
  // The dropped page must not leave the list blocked: a new page can be requested.
  await list.loadMore('xyz');
});

it('drops a page that arrives after a refresh', async () => {
  const list = await openList();
  await list.loadMore('abc');
  const refreshed = list.props().onRefetch();
  await list.answer(2, 'a');
  await refreshed;
  // The page was asked for at offset 3, but the refresh has left one row. Adding "de" now would
  // leave a gap, so it is dropped.
  await list.answer(1, 'de');
  await list.shows('a');
  await list.loadMore('a');
});

it('resolves a failed refresh, logs it and shows it as the error', async () => {
  const list = await openList();
  const refreshed = list.props().onRefetch();
  await list.answer(1, new Error('offline'));
  // Would throw here if the refresh rejected. The failure must reach the log and the `error` prop
  // instead, while the old rows stay.
  await refreshed;
  await list.shows('abc', 8);
  expect(list.props().error).toMatchObject({ domain: 'api' });
  expect(contexts()).toEqual(['Refetch']);
});

it('is an idle empty list while the query is skipped', async () => {
  const list = await openList();
  list.search('', true);
  await list.shows('');
  expect(list.props()).toMatchObject({ pending: false, fetchingMore: false, error: null });
  // A skipped query has nothing to page through, so `onLoadMore` gives false and `onRefetch`
  // resolves. The log still holds just the very first request.
  expect(await list.props().onLoadMore()).toBe(false);
  await list.props().onRefetch();
  expect(list.requested()).toEqual(['0+3']);
});
