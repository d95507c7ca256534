import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import { withValueAt } from './dottedPath';
import { listAt, mergeUniqueResponse } from './mergePages';
import { makePagingListProps, type PagingListProps } from './pagingListProps';
import { type QueryOptions, useQueryRecord } from './useQueryRecord';

/** Where an answer holds lists: "posts", "user.followers", or "post.0.topUserLikes" inside a list's first entry. */
type ListPath<Data> = {
  [Key in keyof Data & string]: NonNullable<Data[Key]> extends readonly (infer Row)[]
    ? Key | (Row extends object ? `${Key}.0.${ListPath<Row>}` : never)
    : NonNullable<Data[Key]> extends object
      ? `${Key}.${ListPath<NonNullable<Data[Key]>>}`
      : never;
}[keyof Data & string];

type Inside<Value, Key> = Value extends readonly (infer Row)[] ? Row : Value[Key & keyof Value];

type RowAt<Value, Path> = Path extends `${infer Key}.${infer Rest}`
  ? RowAt<NonNullable<Inside<Value, Key>>, Rest>
  : Inside<NonNullable<Inside<Value, Path>>, 0>;

interface Options<Variables, Path, Row> extends QueryOptions<Variables> {
  path: Path;
  /** The size of the pages after the first, where it is not `first` of the variables. */
  pageSize?: number;
  /** For rows without an `id`. */
  keyOf?: (row: Row) => string;
}

/** All that a paging list needs to know of its query. */
export type PagedQuery<Row> = Omit<PagingListProps<Row>, 'onPress'>;

export const idOf = (row: { id: string }): string => row.id;

/**
 * The query of a list screen, ready to be spread over its list. Cached rows show at once and are asked for
 * again; later pages are added without the rows that are there already.
 */
export function usePagedQuery<Data, Variables extends OperationVariables, Path extends ListPath<Data>>(
  query: TypedDocumentNode<Data, Variables>,
  { path, pageSize, keyOf, ...options }: Options<NoInfer<Variables>, Path, RowAt<Data, Path>>,
): PagedQuery<RowAt<Data, Path>> {
  type Row = RowAt<Data, Path>;
  const key = keyOf ?? (idOf as (row: unknown) => string);
  const sameRow = (held: Row, added: Row) => key(held) === key(added);

  const { onPress: _none, ...paging } = makePagingListProps<Data, Row, object>(
    { data: useQueryRecord(query, { fetchPolicy: 'cache-and-network', ...options }) },
    undefined,
    (data) => listAt<Row>(data, path),
    (held, page) => withValueAt(held, path, mergeUniqueResponse(held, page, path, sameRow)),
    pageSize ?? options.variables.first,
  );
  return paging;
}
