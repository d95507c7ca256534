import type { ApolloCache, DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { cloneDeep } from '@apollo/client/utilities/internal';

type Document<Data, Variables = OperationVariables> = DocumentNode | TypedDocumentNode<Data, Variables>;

function rewrite<Data>(
  read: () => unknown,
  change: (value: Data) => Data,
  write: (data: Data) => void,
): void {
  try {
    const cached = read() as Data | null;
    // A copy, since `change` may alter it in place, and the cache shares what it answers with every screen.
    if (cached !== null) write(change(cloneDeep(cached)));
  } catch (error) {
    console.debug('Unable to update the cache', error);
  }
}

/** Changes one cached record. Does nothing when it is not cached with all fields of the fragment, and never throws. */
export function updateCachedNode<Data>(
  cache: ApolloCache,
  id: string,
  fragment: Document<Data, never>,
  fragmentName: string,
  change: (value: Data) => Data,
): void {
  const record = { id, fragment: fragment as DocumentNode, fragmentName };
  rewrite(
    () => cache.readFragment(record),
    change,
    (data) => cache.writeFragment({ ...record, data }),
  );
}

/** The same for the cached result of a query with exactly these variables. */
export function updateCachedQuery<Data, Variables extends OperationVariables>(
  cache: ApolloCache,
  options: { query: Document<Data, Variables>; variables?: NoInfer<Variables> },
  change: (value: Data) => Data,
): void {
  const result = { query: options.query as DocumentNode, variables: options.variables };
  rewrite(
    () => cache.readQuery(result),
    change,
    (data) => cache.writeQuery({ ...result, data }),
  );
}
