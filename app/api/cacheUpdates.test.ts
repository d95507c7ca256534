/*
 * Checks cache ids, updates of cached records and queries, and the stored copy of the cache.
 * Updates are tried on a small cache of posts, where a record is shared by the queries that list
 * it. For the stored copy, one persistor writes to a fake storage and a second one restores from
 * it into another cache, as happens between two starts of the app.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client';
import { expect, onTestFinished, test } from 'vitest';

import { activeQueries } from './activeQueries';
import { cacheIdOf } from './cacheIds';
import { CachePersistor } from './CachePersistor';
import { updateCachedNode, updateCachedQuery } from './cacheUpdates';

// A Player without a season gets no id, since '1234' alone would not tell the seasons apart. A
// Squad keeps its plain id even with a season.
test.each([
  [{ __typename: 'Player', id: '1234', season: '25' }, '25_1234'],
  [{ __typename: 'PlayerVersion', id: 'gold', season: 'KOVIRA24' }, 'KOVIRA24_gold'],
  [{ __typename: 'Player', id: '1234' }, undefined],
  [{ __typename: 'Squad', id: 's1', season: '25' }, 's1'],
  [{ __typename: 'FilterItem', id: '13' }, undefined],
  [{ __typename: 'FollowResponse', me: 'u1' }, undefined],
])('%j is cached under %s', (record, id) => {
  expect(cacheIdOf(record)).toBe(id);
});

type Post = { __typename: 'Post'; id: string; likesCount: number };

const LIKES: TypedDocumentNode<Post> = gql('fragment Likes on Post { id likesCount }');
/**
 * No test writes `text` to the cache, so this fragment can't be read in full.
 */
const LIKES_AND_TEXT: TypedDocumentNode<Post> = gql('fragment LikesAndText on Post { id likesCount text }');
const POSTS: TypedDocumentNode<{ posts: Post[] }, { tag: string }> = gql(
  'query Posts($tag: String) { posts(tag: $tag) { id likesCount } }',
);

const post = (id: string, likesCount = 0): Post => ({ __typename: 'Post', id, likesCount });
const tagged = (tag: string) => ({ query: POSTS, variables: { tag } });

function cacheWith(tag: string, ...posts: Post[]) {
  const cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  cache.writeQuery({ ...tagged(tag), data: { posts } });
  return cache;
}

/**
 * Changes its argument on purpose, to show that updates work on a copy and not on data that was
 * already read.
 */
function like(liked: Post) {
  liked.likesCount++;
  return liked;
}

test('an update may modify the record in place, and every query shows it', () => {
  const cache = cacheWith('goal', post('p1'));
  const shown = cache.readQuery(tagged('goal'));
  updateCachedNode(cache, 'p1', LIKES, 'Likes', like);
  updateCachedQuery(cache, tagged('goal'), (data) => {
    data.posts.push(post('p2'));
    return data;
  });
  expect(cache.readQuery(tagged('goal'))).toEqual({ posts: [post('p1', 1), post('p2')] });
  // The result read before the updates must still show no likes and one post.
  expect(shown).toEqual({ posts: [post('p1')] });
});

test('an update changes nothing if fields are missing or it fails', () => {
  const cache = cacheWith('goal', post('p1'));
  const before = cache.extract();
  // In turn: a record that is not cached, a field that is missing, a fragment name that the
  // document lacks, and a query that was never cached.
  updateCachedNode(cache, 'unknown', LIKES, 'Likes', () => post('unknown'));
  updateCachedNode(cache, 'p1', LIKES_AND_TEXT, 'LikesAndText', like);
  updateCachedNode(cache, 'p1', LIKES, 'NoSuchFragment', like);
  updateCachedQuery(cache, tagged('other'), () => ({ posts: [] }));
  expect(cache.extract()).toEqual(before);
});

/**
 * Has a single slot and ignores the key. That is enough for persist and restore, which share one
 * key, but reserveFor would overwrite the copy with the owner.
 */
function fakeStorage() {
  let stored: string | null = null;
  return {
    getItem: async () => stored,
    setItem: async (_: string, text: string) => void (stored = text),
    removeItem: async () => void (stored = null),
  };
}

test('the stored copy adds to newer data and does not replace it', async () => {
  const storage = fakeStorage();
  await new CachePersistor(cacheWith('old', post('p1', 1), post('p2', 1)), storage).persist([]);
  const cache = cacheWith('new', post('p1', 5));
  await new CachePersistor(cache, storage).restore();
  // p1 is in both caches and keeps the newer 5 likes; p2 comes from the copy alone. The list for
  // 'old' returns next to the one for 'new'.
  expect(cache.readQuery(tagged('old'))).toEqual({ posts: [post('p1', 5), post('p2', 1)] });
  expect(cache.readQuery(tagged('new'))).toEqual({ posts: [post('p1', 5)] });
});

test('if the cache is too large, the stored copy holds only the first pages on screen', async () => {
  // 100 ids of at least 20,000 characters make over 2,000,000, above the limit of 1,500,000. Two
  // posts fit easily.
  const many = Array.from({ length: 100 }, (_, index) => post('x'.repeat(20_000) + index));
  const client = new ApolloClient({ cache: cacheWith('feed', ...many), link: ApolloLink.empty() });
  // `first` is not an argument in POSTS, so it does not change where the list is cached. It only
  // tells firstPageOf to keep two rows.
  const variables = { tag: 'feed', first: 2 };
  // The subscription makes the query one of the client's active ones, and `listPath` says where
  // its rows are. Without the path the whole list would count, exceed the limit and be left out.
  const screen = client.watchQuery({ query: POSTS, variables, context: { listPath: 'posts' } }).subscribe({});
  onTestFinished(() => screen.unsubscribe());
  const storage = fakeStorage();
  await new CachePersistor(client.cache as InMemoryCache, storage).persist(activeQueries(client));
  const cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  await new CachePersistor(cache, storage).restore();
  expect(cache.readQuery(tagged('feed'))).toEqual({ posts: many.slice(0, 2) });
});
