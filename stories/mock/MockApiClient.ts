import { ApolloClient, ApolloLink, HttpLink, InMemoryCache } from '@apollo/client';
import { ErrorLink } from '@apollo/client/link/error';
import { getMainDefinition } from '@apollo/client/utilities';
import { NEVER, of } from 'rxjs';

import { urls } from '../../app/platform/backend/urls';

const makeCache = () =>
  new InMemoryCache({ dataIdFromObject: ({ id }) => (id === undefined ? undefined : String(id)) });

const headers = new ApolloLink((operation, forward) => {
  operation.setContext({ headers: { authorization: `Bearer ${process.env.EXPO_PUBLIC_STORY_TOKEN ?? ''}` } });
  return forward(operation);
});

/** Rows by the name of the query's result field: `{ posts: [] }`. A "pending" response never arrives. */
export type FixedAnswers = Record<string, object[] | 'pending'>;

function answerName({ query }: ApolloLink.Operation): string {
  const [field] = getMainDefinition(query).selectionSet.selections;
  return field && 'alias' in field ? (field.alias ?? field.name).value : '';
}

/** The GraphQL client of the stories. Without a signed-in user it needs no retries and stores nothing. */
export class MockApiClient {
  private static myInstance: ApolloClient | undefined;

  static getInstance(): ApolloClient {
    return (MockApiClient.myInstance ??= new ApolloClient({
      cache: makeCache(),
      link: ApolloLink.from([new ErrorLink(() => {}), headers, new HttpLink({ uri: () => urls.graphql })]),
    }));
  }

  /** For a component that fetches its own rows. Queries without a fixed response go to the server. */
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
