import type { OperationVariables, TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@apollo/client/react';

export interface QueryOptions<Variables> {
  variables: Variables;
  fetchPolicy?: WatchQueryFetchPolicy;
  skip?: boolean;
}

/** A query's fields, as far as they have come, beside the state of its request. */
export type QueryRecord<Data> = Partial<Data> & {
  networkStatus: number;
  loading: boolean;
  error?: unknown;
  /** Asks one page and lets `merge` put it into the held result. `offset` counts from the first row held. */
  fetchMore(
    page: { offset: number; first: number },
    merge: (held: Data, page: Data) => Data,
  ): Promise<unknown>;
  refetch?(): Promise<unknown>;
};

/** Runs a list's query. There is no record while the query is skipped. */
export function useQueryRecord<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  options: QueryOptions<NoInfer<Variables>>,
): QueryRecord<Data> | undefined {
  const { data, networkStatus, loading, error, fetchMore, refetch, observable } = useQuery(
    query as TypedDocumentNode<Data, OperationVariables>,
    { ...options, notifyOnNetworkStatusChange: true },
  );
  if (options.skip) return undefined;

  const question = () => JSON.stringify(observable.variables);
  return {
    ...(data as Partial<Data>),
    networkStatus,
    loading,
    error,
    refetch: () => refetch(),
    fetchMore({ offset, first }, merge) {
      const asked = question();
      return fetchMore({
        variables: { offset: (options.variables.offset ?? 0) + offset, first },
        // The client would put a late page of the last search into the result of the new one.
        updateQuery: (held, { fetchMoreResult }) =>
          held && fetchMoreResult && asked === question() ? merge(held, fetchMoreResult) : held,
      });
    },
  };
}
