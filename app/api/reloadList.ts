import type { ApolloClient, TypedDocumentNode } from '@apollo/client';

interface Page {
  first: number;
  offset: number;
}

/** `query` answers one list and nothing else. */
interface ListRequest<Data, Variables extends Page> {
  query: TypedDocumentNode<Data, Variables>;
  variables: Variables;
}

/**
 * Asks for a cached list again as far as it is loaded: with its first page alone, the user would be thrown back to
 * the top. A list that is not cached asks when it is shown.
 */
export async function reloadList<Data extends object, Variables extends Page>(
  client: ApolloClient,
  { query, variables }: ListRequest<Data, Variables>,
): Promise<void> {
  const request = { query: query as TypedDocumentNode<Data>, variables };
  const [held]: unknown[] = Object.values(client.readQuery(request) ?? {});
  if (!Array.isArray(held)) return;
  const first = Math.max(variables.first, held.length);
  const { data } = await client.query({
    ...request,
    variables: { ...variables, first },
    fetchPolicy: 'no-cache',
  });
  if (data) client.writeQuery({ ...request, data });
}
