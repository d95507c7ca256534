import { ApolloClient, ApolloLink, HttpLink, InMemoryCache } from '@apollo/client';
import { ErrorLink } from '@apollo/client/link/error';
import { getMainDefinition } from '@apollo/client/utilities';
import { NEVER, of } from 'rxjs';

import { addresses } from '../../app/platform/backend/addresses';

const makeCache = () =>
  new InMemoryCache({ dataIdFromObject: ({ id }) => (id === undefined ? undefined : String(id)) });

const headers = new ApolloLink((operation, forward) => {
  operation.setContext({ headers: { authorization: `Bearer ${process.env.EXPO_PUBLIC_STORY_TOKEN ?? ''}` } });
  return forward(operation);
});

/** Rows by the name that a query gives its answer: `{ posts: [] }`. A "pending" answer never comes. */
export type FixedAnswers = Record<string, object[] | 'pending'>;

function answerName({ query }: ApolloLink.Operation): string {
  const [field] = getMainDefinition(query).selectionSet.selections;
  return field && 'alias' in field ? (field.alias ?? field.name).value : '';
}

/** The stories' GraphQL client. It has nobody to sign in, so it retries nothing and stores nothing. */
export class MockApiClient {
  private static myInstance: ApolloClient | undefined;

  static getInstance(): ApolloClient {
    return (MockApiClient.myInstance ??= new ApolloClient({
      cache: makeCache(),
      link: ApolloLink.from([
        new ErrorLink(() => {}),
        headers,
        new HttpLink({ uri: () => addresses.graphql }),
      ]),
    }));
  }

  /** For a component that asks for its own rows. Whatever has no fixed answer takes the usual way. */
  static answering(answers: FixedAnswers): ApolloClient {
    const fixed = new ApolloLink((operation, forward) => {
      const name = answerName(operation);
      const rows = answers[name];
      if (!rows) return forward(operation);
      if (rows === 'pending') return NEVER;
      const { offset = 0, first = rows.length } = operation.variables;
      return of({ data: { [name]: rows.slice(offset, offset + first) } });
    });
    return new ApolloClient({ cache: makeCache(), link: fixed.concat(MockApiClient.getInstance().link) });
  }
}
