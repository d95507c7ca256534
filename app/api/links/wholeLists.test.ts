import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client';
import { expect, test } from 'vitest';
import { defer, delay, of } from 'rxjs';

import { MAX_PAGE_SIZE } from '../../platform/backend/protocol';
import { createWholeListsLink } from './wholeLists';

type Rows = { rows: { id: number }[] };

const ROWS: TypedDocumentNode<Rows> = gql(
  'query ROWS($first: Int, $offset: Int) { rows(first: $first) { id } }',
);
const request = { query: ROWS, variables: { first: 2, offset: 0 } };
const count = (length: number, firstId = 0) => ({
  rows: Array.from({ length }, (_, row) => ({ id: firstId + row })),
});

function openList(firstId?: number) {
  const server = new ApolloLink(({ variables }) =>
    defer(() => of({ data: count(Math.min(variables.first, MAX_PAGE_SIZE), firstId) }).pipe(delay(10))),
  );
  const cache = new InMemoryCache();
  const client = new ApolloClient({ cache, link: createWholeListsLink().concat(server) });
  const open = (listId: string) => {
    const list = client.watchQuery({ ...request, context: { listPath: 'rows', listId } });
    list.subscribe({});
    return list;
  };
  const pageTo = (length: number) => client.writeQuery({ ...request, data: count(length) });
  const list = open('first');
  return { client, list, open, pageTo, length: () => list.getCurrentResult().data?.rows?.length };
}

type Opened = ReturnType<typeof openList>;

test.each([
  ['whole while another screen opens it', ({ open }: Opened) => open('second').refetch(), 6],
  [
    'whole after a change',
    ({ client }: Opened) => client.query({ ...request, fetchPolicy: 'network-only' }),
    6,
  ],
  [
    'whole if the user scrolls on meanwhile',
    ({ open, pageTo }: Opened) => {
      const refetching = open('second').refetch();
      setTimeout(() => pageTo(8));
      return refetching;
    },
    8,
  ],
  ['at its first page once it is pulled', ({ list }: Opened) => list.refetch(), 2],
])('a list is %s', async (_, refetch, length) => {
  const opened = openList();
  await expect.poll(opened.length).toBe(2);
  opened.pageTo(6);
  await refetch(opened);
  await expect.poll(opened.length).toBe(length);
});

test('a list that is longer than the largest page keeps what is shown behind it, also below new rows', async () => {
  const { list, open, pageTo, length } = openList(-3);
  await expect.poll(length).toBe(2);
  pageTo(MAX_PAGE_SIZE + 40);
  await open('second').refetch();
  await expect.poll(() => list.getCurrentResult().data).toEqual(count(MAX_PAGE_SIZE + 43, -3));
});
