/*
 * Runs the sharing mutations of templates and designs against a test server and watches the Apollo
 * cache. A test saves items through server helpers, loads lists with the real queries, and then
 * reads them back from the cache around each mutation. Reading before the mutation is awaited
 * shows the optimistic state, and reading afterwards shows what remains once the server has
 * answered. The signed-in user, the client and its cache are shared by all tests, so they are
 * renewed before each one.
 */
import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { saveDesign, saveTemplate } from '../../../../server/testing/libraryActs';
import { serverForEachTest } from '../../../../server/testing/serverForEachTest';
import { addUsers } from '../../../../server/testing/socialActs';
import type { TestUser } from '../../../../server/testing/TestUser';
import { ApiClient } from '../../../api/ApiClient';
import * as designs from '../../../api/documents/designs';
import * as templates from '../../../api/documents/library';
import { setRootStore } from '../../../core/rootStore';
import { currentSeason } from '../../../game/seasons';
import { crashLog } from '../../../platform/tracking/crashLog';
import { designSharing } from '../designs/designSharing';
import { templateSharing } from '../templates/templateSharing';
import type { Shareable } from './Shareable';

const server = await serverForEachTest();
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
/**
 * Keeps the records out of the real log and lets a test count them.
 */
const logged = vi.spyOn(crashLog, 'record').mockImplementation(() => {});
const auth = { version: '1', userType: 'regular' };
// The store gets this very auth object, so beforeEach can sign in another user by changing its
// fields in place.
setRootStore({ auth } as never);
ApiClient.setUp({ refreshToken: async () => '' });
const client = ApiClient.getInstance();

let me: TestUser;
let ben: TestUser;
let cleo: TestUser;

beforeEach(async () => {
  [me, ben, cleo] = await addUsers(server, 'ana', 'ben', 'cleo');
  Object.assign(auth, { token: me.token, uid: me.id });
  // Otherwise lists that an earlier test loaded would still be there and would be updated too.
  await client.cache.reset();
});

interface Row {
  id: string;
  name: string;
  likesCount: number;
  meLikes: boolean;
}

/** Loads a first page, and returns a function that reads its rows from the cache, as a screen does. */
async function load(document: unknown, variables: OperationVariables) {
  const query = document as TypedDocumentNode<Record<string, Row[]>>;
  const request = { query, variables: { text: '', first: 20, offset: 0, ...variables } };
  await client.query(request);
  // With `optimistic: true` the read includes changes that the server hasn't confirmed yet. Each
  // call reads anew, and the rows are the first and only field of the result.
  return () => Object.values(client.cache.readQuery({ ...request, optimistic: true })!)[0]!;
}

/**
 * One fault fails one request, so it must be added again before each mutation that should fail.
 */
const failNext = () => server.faults.add({ path: '/graphql', status: 500 });
const names = (rows: Row[]) => rows.map(({ name }) => name).join(' ');

/**
 * Both kinds go through the same tests, which proves that they keep the same contract.
 */
const kinds = [
  {
    kind: 'templates',
    shareable: templateSharing as Shareable<unknown>,
    save: saveTemplate,
    my: templates.MY_TEMPLATES_QUERY,
    community: templates.COMMUNITY_TEMPLATES_QUERY,
    store: templates.STORE_TEMPLATES_QUERY,
  },
  {
    kind: 'designs',
    shareable: designSharing as Shareable<unknown>,
    save: saveDesign,
    my: designs.MY_RARITY_QUERY,
    community: designs.COMMUNITY_RARITY_QUERY,
    store: designs.STORE_RARITY_QUERY,
  },
];

describe.each(kinds)('$kind', ({ shareable, save, ...queries }) => {
  const open = (tab: 'my' | 'community' | 'store', text = '') =>
    load(queries[tab], { season: currentSeason, text });

  /** Each of my items is named after its access level. Ben's are the newest. */
  async function openAll() {
    for (const access of ['private', 'community', 'store']) await save(me, access, access);
    for (const access of ['community', 'store']) await save(ben, 'bens', access);
    const lists = await Promise.all([open('my'), open('community'), open('store')]);
    return {
      // Looks in "my", which goes on holding my items at every level, so an item is still found
      // after a move. Its name then tells the old level.
      mine: (name: string) => lists[0]().find((row) => row.name === name)!,
      shown: () => lists.map((list) => names(list())),
    };
  }
  // The order is my, community, store, each with the newest first. My items were saved as private,
  // community, store, so "my" reads backwards.
  const untouched = ['store community private', 'bens community', 'bens store'];

  // The item goes to the front of its target list. From community to private, "my" changes from
  // "store community private" to "community store private", and the community list keeps only
  // "bens". In the last row the level stays the same, and the item still moves to the front
  // without appearing twice.
  test.each([
    ['private', 'store', ['store community private', 'bens community', 'private bens store']],
    ['private', 'community', ['store community private', 'private bens community', 'bens store']],
    ['community', 'store', ['store community private', 'bens', 'community bens store']],
    ['community', 'private', ['community store private', 'bens', 'bens store']],
    ['store', 'community', ['store community private', 'store bens community', 'bens']],
    ['store', 'private', ['store community private', 'bens community', 'bens']],
    ['store', 'store', ['store community private', 'bens community', 'store bens']],
  ] as const)('from %s to %s, an item moves at once and stays there', async (from, to, lists) => {
    const { mine, shown } = await openAll();
    const sent = shareable.changeAccess(mine(from), to);
    // Checked before the await, so this can only be the optimistic update. The same check after it
    // shows that the server's answer neither undoes nor doubles the move.
    expect(shown()).toEqual(lists);
    await sent;
    expect(shown()).toEqual(lists);
    expect(mine(from)).toMatchObject({ access: to });
  });

  // An item disappears from "my" and also from the list of its level. A private one is only in
  // "my", so the other two lists stay the same.
  test.each([
    ['private', ['store community', 'bens community', 'bens store']],
    ['community', ['store private', 'bens', 'bens store']],
    ['store', ['community private', 'bens community', 'bens']],
  ])('a deleted %s item leaves its lists at once', async (access, lists) => {
    const { mine, shown } = await openAll();
    const sent = shareable.remove(mine(access));
    expect(shown()).toEqual(lists);
    await sent;
    expect(shown()).toEqual(lists);
  });

  test('a failed mutation rejects and is rolled back', async () => {
    const { mine, shown } = await openAll();
    // Both changes can use the same item, because the rollback after the first one restores it.
    for (const change of [
      () => shareable.remove(mine('store')),
      () => shareable.changeAccess(mine('store'), 'private'),
    ]) {
      failNext();
      await expect(change()).rejects.toThrow();
      expect(shown()).toEqual(untouched);
    }
  });

  test('the cached lists are updated even if one is not cached, and search results stay as they are', async () => {
    const item = await save(me, 'Gold', 'store');
    // Neither "my" nor the store list is loaded here, and their absence must not stop the update
    // of the community list.
    const [community, searched] = [await open('community'), await open('community', 'silver')];
    await shareable.changeAccess(item, 'community');
    expect([names(community()), names(searched())]).toEqual(['Gold', '']);
  });

  test('a like counts once, from the number shown at the tap, and a failed one is only logged', async () => {
    await save(ben, 'Gold', 'community');
    const list = await open('community');
    const item = () => list()[0]!;

    // The passed count is 4, so the expected 5 is that number plus one. It must not become 6 when
    // the answer arrives and the update runs again.
    const sent = shareable.like({ ...item(), likesCount: 4 });
    expect(item()).toMatchObject({ meLikes: true, likesCount: 5 });
    await sent;
    expect(item()).toMatchObject({ meLikes: true, likesCount: 5 });

    failNext();
    logged.mockClear();
    // The item is liked by now, so this tap would take the like back. The awaited promise resolves
    // in spite of the failure, and the cache returns to 5.
    await shareable.like(item());
    expect(item()).toMatchObject({ meLikes: true, likesCount: 5 });
    expect(logged).toHaveBeenCalledOnce();

    // Liked on another device already: the like stays.
    await shareable.like({ ...item(), meLikes: false, likesCount: 4 });
    expect(item()).toMatchObject({ meLikes: true, likesCount: 5 });
  });

  test("unsharing an item removes the user from that item's list only", async () => {
    const [gold, silver] = [await save(me, 'Gold', 'store'), await save(me, 'Silver', 'store')];
    await Promise.all([
      shareable.share(gold, ben),
      shareable.share(gold, cleo),
      shareable.share(silver, ben),
    ]);
    // The user lists of both items are cached side by side, and they differ only in their
    // variables.
    const lists = await Promise.all(
      [gold, silver]
        .map((item) => shareable.sharedUsers(item, ''))
        .map(({ query, variables }) => load(query, variables)),
    );
    const shown = () => lists.map((list) => list().map(({ id }) => id));

    failNext();
    // Not awaited yet, so that the optimistic removal can be seen before the failure brings Ben
    // back.
    const refused = shareable.unshare(gold, ben);
    expect(shown()).toEqual([[cleo.id], [ben.id]]);
    await expect(refused).rejects.toThrow();
    expect(shown()).toEqual([[ben.id, cleo.id], [ben.id]]);
    await shareable.unshare(gold, ben);
    expect(shown()).toEqual([[cleo.id], [ben.id]]);
  });
});

test("a design doesn't move into the list of another season", async () => {
  const design = await saveDesign(me, 'Gold', 'private');
  // This list is cached before the move, so a cache update that ignored the season would put the
  // design into it.
  const lastYear = await load(designs.STORE_RARITY_QUERY, { season: '24' });
  await designSharing.changeAccess(design, 'store');
  expect(lastYear()).toEqual([]);
});
