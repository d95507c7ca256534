/*
 * Checks when askAgainIfLoading repeats a query, using a link that answers only when the test says
 * so.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache, Observable } from '@apollo/client';
import { expect, test } from 'vitest';

import { askAgainIfLoading } from './askAgain';

const COMMENTS = gql('query Comments { comments }');

test('a list that was on its way during a change is asked for once more, and no other is', async () => {
  const answers: ((...comments: string[]) => void)[] = [];
  const link = new ApolloLink(
    () =>
      new Observable((observer) => {
        // Each request adds its own answer function, so the length of `answers` is the number of
        // requests sent.
        answers.push((...comments) => {
          observer.next({ data: { comments } });
          observer.complete();
        });
      }),
  );
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  const shown: unknown[] = [];
  const list = client.watchQuery({ query: COMMENTS });
  list.subscribe(({ data }) => shown.push(data));

  // The first request is still open here. Its old answer must come in before the second request
  // goes out.
  askAgainIfLoading(client, COMMENTS);
  answers[0]!('old');
  await expect.poll(() => answers.length).toBe(2);
  answers[1]!('old', 'mine');
  await expect.poll(() => shown.at(-1)).toEqual({ comments: ['old', 'mine'] });

  // The list has its answer now, so no third request may follow.
  askAgainIfLoading(client, COMMENTS);
  expect(answers).toHaveLength(2);
});
