/*
 * Runs the paging hook against a seeded test server, through the app's own request chain and cache
 * ids. `openScreen` mounts a list's hook and records its props after each render; tests call the
 * handlers of the latest props and poll until the expected rows appear. Those rows come from
 * asking the server directly for one larger page, so a gap, a repeat or a wrong order shows up as
 * a difference. Faults on the server make a request fail or hold it back. The tests share one
 * server and its data, but each screen has its own client.
 */
import { ApolloClient, InMemoryCache, type WatchQueryFetchPolicy } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { Window } from 'happy-dom';
import { useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { afterAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';

import { regulars } from '../../../../server/seed/community/people';
import { startTestServer } from '../../../../server/testing/testServer';
import { cacheIdOf } from '../../../api/cacheIds';
import { USER_FEED_QUERY } from '../../../api/documents/feed';
import { PLAYER_FUSE_SEARCH_V2, PLAYER_SEARCH_V2 } from '../../../api/documents/players';
import { FOLLOW, FOLLOWERS_QUERY, LIKED_LIST_QUERY } from '../../../api/documents/relations';
import { SEARCH_TAGS_QUERY } from '../../../api/documents/search';
import { createRequestChain } from '../../../api/requestChain';
import { currentSeason } from '../../../game/seasons';
import { crashLog } from '../../../platform/tracking/crashLog';
import { makePagingVariables, type PagedQuery, usePagedQuery } from './usePagedQuery';

const server = await startTestServer({ seed: true });
const reader = server.signInAs(regulars[0]!.id);
const season = currentSeason;
/**
 * Keeps reports out of the real crash log and lets a test read which failures were logged. The
 * calls are cleared before each test.
 */
const logged = vi.spyOn(crashLog, 'record').mockImplementation(() => {});
// Only the window: a complete simulated browser would replace the `fetch` that the server needs.
const page = new Window();
vi.stubGlobal('window', page);
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
beforeEach(() => void logged.mockClear());
afterAll(server.close);

/** A screen that runs a list's hook on the app's own cache and request chain. */
function openScreen<Item>(useList: (text: string) => PagedQuery<Item>, firstText = '') {
  // A new client for each screen, so no rows cached by another test can appear.
  const client = new ApolloClient({
    cache: new InMemoryCache({ dataIdFromObject: cacheIdOf }),
    link: createRequestChain(
      () => ({ token: reader.token, version: '1' }),
      async () => {},
    ),
  });
  const drawn: PagedQuery<Item>[] = [];
  function Screen({ text }: { text: string }) {
    const props = useList(text);
    // The effect has no dependency list, so it runs after each committed render and `drawn` ends
    // with what the screen shows now.
    useEffect(() => void drawn.push(props));
    return null;
  }
  // The element comes from the simulated window, whose types are its own, hence the cast.
  const root = createRoot(page.document.createElement('div') as unknown as Element);
  onTestFinished(() => root.unmount());
  // Rendering into the same root keeps the screen mounted, so the hook sees its text change as it
  // would while somebody types.
  const type = (text: string) =>
    root.render(
      <ApolloProvider client={client}>
        <Screen text={text} />
      </ApolloProvider>,
    );
  type(firstText);

  // Read the props again for each action: handlers taken from an earlier render may still work
  // with the rows of that render.
  const props = () => drawn.at(-1)!;
  // Compares only the named props, and rows may have more fields than expected. The number and
  // order of rows must still match exactly.
  const shows = (expected: Partial<Record<keyof PagedQuery<Item>, unknown>>) =>
    expect.poll(props, { timeout: 10_000 }).toMatchObject(expected);
  return { client, props, type, shows };
}

/**
 * 7 is Apollo's status for a query at rest. A failed one has 8, as the tests below expect.
 */
const ready = { networkStatus: 7, pending: false, error: null };
const ids = (rows: readonly { id: string }[]) => rows.map(({ id }) => ({ id }));
const failNext = () => server.faults.add({ path: '/graphql', status: 500 });

// Both policies ask the server on the first load, and paging must behave the same under either.
describe.each<WatchQueryFetchPolicy>(['cache-and-network', 'network-only'])('the feed, %s', (fetchPolicy) => {
  const useFeed = () =>
    usePagedQuery(USER_FEED_QUERY, {
      variables: makePagingVariables(5),
      path: 'posts',
      pageSize: 10,
      fetchPolicy,
    });
  // The length check makes sure that the seed has enough posts. Otherwise a list that stopped
  // growing could match a short answer.
  const newest = async (first: number) => {
    const { posts } = await reader.ask(USER_FEED_QUERY, makePagingVariables(first));
    expect(posts).toHaveLength(first);
    return ids(posts);
  };

  it('grows page by page, keeps its pages when a post changes, and starts again after a refresh', async () => {
    const feed = openScreen(useFeed);
    await feed.shows({ ...ready, items: await newest(5) });
    // The first page has 5 rows and later ones 10, so the list grows from 5 to 15 to 25.
    for (const count of [15, 25]) {
      await feed.props().onLoadMore();
      await feed.shows({ ...ready, items: await newest(count) });
    }

    const [first, ...others] = await newest(25);
    // Changes the post in the cache alone. The list must take the new text and still show all 25
    // rows, not fall back to its first page.
    feed.client.cache.modify({ id: first!.id, fields: { text: () => 'Changed' } });
    await feed.shows({ ...ready, items: [{ text: 'Changed' }, ...others] });
    // `onReload` keeps the 25 loaded rows, whereas `onRefetch` below goes back to the first 5. The
    // page after that must start at offset 5 again, which gives 15 rows.
    await feed.props().onReload();
    await feed.shows({ ...ready, items: await newest(25) });

    await feed.props().onRefetch();
    await feed.shows({ ...ready, items: await newest(5) });
    await feed.props().onLoadMore();
    await feed.shows({ ...ready, items: await newest(15) });
  });

  it('recovers from a failed first load, a failed page and a failed refresh', async () => {
    // Asked for before a fault is set, so the request that fails is the screen's own.
    const [five, fifteen] = [await newest(5), await newest(15)];
    failNext();
    const feed = openScreen(useFeed);
    await feed.shows({ networkStatus: 8, items: [], error: { domain: 'api' } });
    await feed.props().onRefetch();
    await feed.shows({ ...ready, items: five });

    failNext();
    // A failed page resolves to false and leaves the list ready without an error. A failed refresh
    // further down also keeps the rows, but shows status 8.
    expect(await feed.props().onLoadMore()).toBe(false);
    await feed.shows({ ...ready, items: five });

    failNext();
    await feed.props().onRefetch();
    await feed.shows({ networkStatus: 8, pending: false, items: five });
    // Status 8 does not count as a request in flight, so the next page loads, and its success
    // clears the error.
    await feed.props().onLoadMore();
    await feed.shows({ ...ready, items: fifteen });
    // The failed first load is not in this log: it reaches the user through the `error` prop.
    expect(logged.mock.calls.map(([context]) => context)).toEqual(['Load more', 'Refetch']);
  });
});

it('pages through players in the order asked for', async () => {
  const search = { season, orderBy: ['rating_desc' as const] };
  // One request for all the rows in the same order is the measure: 20 rows and a page of 10 must
  // equal the best 30.
  const best = async (first: number) =>
    ids((await reader.ask(PLAYER_SEARCH_V2, { ...search, ...makePagingVariables(first) })).players);
  const list = openScreen(function usePlayers() {
    return usePagedQuery(PLAYER_SEARCH_V2, {
      variables: { ...search, ...makePagingVariables(20) },
      path: 'players',
      pageSize: 10,
    });
  });
  await list.shows({ ...ready, items: await best(20) });
  await list.props().onLoadMore();
  await list.shows({ ...ready, items: await best(30) });
  // The comparison above would also pass if the server had fewer than 30 players, so the count is
  // checked by itself.
  expect(list.props().items).toHaveLength(30);
});

describe('a search by name', () => {
  // No `pageSize` is given, so pages are as large as `first`: 2 rows become 4.
  const useNames = (text: string) =>
    usePagedQuery(PLAYER_FUSE_SEARCH_V2, {
      variables: { text, season, ...makePagingVariables(2) },
      path: 'players',
      // Rows are told apart by full name when a page is merged.
      keyOf: (player) => player.fullname,
    });
  const found = async (text: string, first: number) => {
    const { players } = await reader.ask(PLAYER_FUSE_SEARCH_V2, {
      text,
      season,
      ...makePagingVariables(first),
    });
    expect(players).toHaveLength(first);
    return players;
  };

  it('shows no results of the previous text, even if a page of them comes late', async () => {
    const list = openScreen(useNames, 'ma');
    await list.shows({ ...ready, items: await found('ma', 2) });
    // Set after the expected rows of "ma" have been fetched, so it holds back the page that the
    // list asks for next.
    const latePage = server.faults.hold({ path: '/graphql' });
    const asked = list.props().onLoadMore();
    // The text may change only once the old page's request has reached the server, or there would
    // be no late answer to test.
    await latePage.arrived;

    list.type('al');
    await list.shows({ items: await found('al', 2) });
    latePage.release();
    // The promise of the dropped page must still settle. Afterwards the rows of "al" must be
    // unchanged, and its own next page must load.
    await asked;
    await list.shows({ ...ready, items: await found('al', 2) });
    await list.props().onLoadMore();
    await list.shows({ ...ready, items: await found('al', 4) });
  });

  it('shows the error of a failed search without the old rows, and removes it with the next search', async () => {
    const list = openScreen(useNames, 'ma');
    const first = await found('ma', 2);
    await list.shows({ ...ready, items: first });
    failNext();
    list.type('al');
    // The rows of "ma" must be gone, since they would look like results for "al".
    await list.shows({ networkStatus: 8, items: [], error: { domain: 'api' } });
    list.type('ma');
    await list.shows({ ...ready, items: first });
  });
});

describe('the path of a list in its response', () => {
  const { id } = regulars[0]!;

  it('adds a page to a list inside a record, without the row that a new follower has pushed into it', async () => {
    const followers = async (first: number) =>
      ids((await reader.ask(FOLLOWERS_QUERY, { id, first })).user!.followers);
    // Six followers: the first one will leave and come back, and the other five are what the list
    // must show in the end.
    const [best, ...others] = await followers(6);
    // The same request follows and unfollows. The first call takes the follower away, and the
    // second brings them back to the top while the list is open.
    const toggle = () =>
      server.signInAs(best!.id).ask(FOLLOW, { userId: id, created: new Date().toISOString() });
    await toggle();
    const list = openScreen(function useFollowers() {
      return usePagedQuery(FOLLOWERS_QUERY, {
        variables: { id, first: 3, offset: 0 },
        path: 'user.followers',
      });
    });
    await list.shows({ ...ready, items: others.slice(0, 3) });
    await toggle();
    // The list holds followers 1 to 3 of `others`. With one more at the top, offset 3 now starts
    // at number 3 again, so the page brings 3, 4 and 5. The known 3 is dropped and all five are
    // shown once.
    await list.props().onLoadMore();
    await list.shows({ ...ready, items: others });
  });

  it('adds a page of its own size to a list inside the first entry of another', async () => {
    const { posts } = await reader.ask(USER_FEED_QUERY, makePagingVariables(20));
    // The post needs at least 5 likes: 2 for the first page and 3 for the next.
    const variables = { id: posts.find((post) => post.likesCount >= 5)!.id, first: 2, offset: 0 };
    const likers = ids(
      (await reader.ask(LIKED_LIST_QUERY, { ...variables, first: 5 })).post[0]!.topUserLikes,
    );
    const list = openScreen(function useLikers() {
      return usePagedQuery(LIKED_LIST_QUERY, { variables, path: 'post.0.topUserLikes', pageSize: 3 });
    });
    await list.shows({ ...ready, items: likers.slice(0, 2) });
    await list.props().onLoadMore();
    await list.shows({ ...ready, items: likers });
  });

  it('distinguishes rows without an id by their key', async () => {
    const variables = { text: '', first: 2, offset: 0 };
    const { tags } = await reader.ask(SEARCH_TAGS_QUERY, { ...variables, first: 4 });
    const list = openScreen(function useTags() {
      // Tags have no id. Compared by id, any two would be equal, as undefined equals undefined,
      // and the whole next page would be dropped as known.
      return usePagedQuery(SEARCH_TAGS_QUERY, { variables, path: 'tags', keyOf: (tag) => tag.text });
    });
    await list.shows({ ...ready, items: tags.slice(0, 2) });
    await list.props().onLoadMore();
    await list.shows({ ...ready, items: tags });
  });
});
