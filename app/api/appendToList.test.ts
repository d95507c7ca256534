/*
 * Checks that appendToList makes a cached list longer without rewriting the rows it already had,
 * and that it refuses rows without cache ids. The queries run on a real Apollo cache with the
 * app's own cache ids, so player 'a' of season 25 is stored as '25_a'.
 */
import { gql, InMemoryCache } from '@apollo/client';
import { expect, test } from 'vitest';

import { appendToList } from './appendToList';
import { cacheIdOf } from './cacheIds';

const variables = { first: 2 };
const player = (id: string, price = 0) => ({ __typename: 'Player', id, season: '25', price });
const rows = [player('a'), player('b')];
const grown = [...rows, player('c')];
const user = (players: object[]) => ({ user: { __typename: 'User', id: 'u1', name: 'Mia', players } });
const post = (players: object[]) => ({ post: [{ __typename: 'Post', id: 'p1', text: 'Hi', players }] });

// The list is at the root, inside an object, or inside an element of an array, where the path has
// an index.
test.each([
  ['players', '{ players(first: $first) { ...Row } }', (players: object[]) => ({ players })],
  ['user.players', '{ user { id name players(first: $first) { ...Row } } }', user],
  ['post.0.players', '{ post { id text players(first: $first) { ...Row } } }', post],
])('appending to a list at %s does not change its earlier rows', (path, selection, dataWith) => {
  const query = gql(`query Players($first: Int) ${selection} fragment Row on Player { id season price }`);
  const cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  cache.writeQuery({ query, variables, data: dataWith(rows) });
  // Only the cache learns of the price 7; the data passed below still says 0. Writing all fields
  // of the earlier rows would bring the 0 back.
  cache.modify({ id: '25_a', fields: { price: () => 7 } });
  expect(appendToList(cache, { query, variables, data: dataWith(rows) }, path, grown)).toBe(true);
  // The last page is empty.
  expect(appendToList(cache, { query, variables, data: dataWith(grown) }, path, grown)).toBe(true);
  expect(cache.readQuery({ query, variables })).toEqual(dataWith([player('a', 7), ...grown.slice(1)]));
});

test('a list whose rows have no cache ids is not changed', () => {
  const query = gql('query Tags { tags { text } }');
  const cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  const tag = (text: string) => ({ __typename: 'Tag', text });
  const cached = { query, variables: {}, data: { tags: [tag('goal')] } };
  cache.writeQuery(cached);
  // cacheIdOf finds no id on a Tag, so the function returns before its first write.
  expect(appendToList(cache, cached, 'tags', [...cached.data.tags, tag('save')])).toBe(false);
  expect(cache.readQuery(cached)).toEqual(cached.data);
});
