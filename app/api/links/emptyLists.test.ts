/*
 * Runs the link in front of a stub server and checks that null or absent lists arrive as [], at
 * the top level, inside a fragment and under an alias, while a null scalar stays null.
 */
import { ApolloClient, ApolloLink, execute, gql, InMemoryCache } from '@apollo/client';
import { lastValueFrom, of } from 'rxjs';
import { expect, test } from 'vitest';

import { createEmptyListsLink } from './emptyLists';

test('lists that the server returns as null, or leaves out, are empty', async () => {
  const query = gql`
    query {
      feed: userFeed {
        ...Shown
      }
      userSquads(userId: "1") {
        id
      }
    }
    fragment Shown on Post {
      achievement
      players {
        altPositions {
          id
        }
      }
      friends: likes {
        id
      }
    }
  `;
  // The link finds nested lists by `__typename`, so the stub data carries it although the query
  // doesn't select it.
  const player = { __typename: 'Player', altPositions: null };
  const post = { __typename: 'Post', achievement: null, players: [player] };
  const server = new ApolloLink(() => of({ data: { feed: [post], userSquads: null } }));
  const client = new ApolloClient({ cache: new InMemoryCache(), link: server });
  const response = execute(ApolloLink.from([createEmptyListsLink(), server]), { query }, { client });
  expect((await lastValueFrom(response)).data).toEqual({
    feed: [{ ...post, players: [{ ...player, altPositions: [] }], friends: [] }],
    userSquads: [],
  });
});
