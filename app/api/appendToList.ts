import type { ApolloCache, DocumentNode, OperationVariables, StoreObject } from '@apollo/client';
import { type FieldNode, Kind, type SelectionSetNode } from 'graphql';

import { valueAt, withValueAt } from './dottedPath';

const select = (...selections: FieldNode[]): SelectionSetNode => ({ kind: Kind.SELECTION_SET, selections });

/** The fields by which the cache knows a record. */
const keysOf = (record: StoreObject): FieldNode[] =>
  ['__typename', 'id', 'season']
    .filter((name) => name in record)
    .map((value) => ({ kind: Kind.FIELD, name: { kind: Kind.NAME, value } }));

/** Of what is selected only the list at the path, and of its rows only which records they are. */
function selectRecords(
  selected: SelectionSetNode | undefined,
  value: unknown,
  [key, ...path]: string[],
): SelectionSetNode | undefined {
  if (key === undefined) return select(...keysOf((value as StoreObject[])[0]!));
  const inner = (value as StoreObject)[key];
  if (Array.isArray(value)) return selectRecords(selected, inner, path);
  const field = selected?.selections.find(
    (each): each is FieldNode => each.kind === Kind.FIELD && (each.alias ?? each.name).value === key,
  );
  const selectionSet = selectRecords(field?.selectionSet, inner, path);
  return field && selectionSet && select(...keysOf(value as StoreObject), { ...field, selectionSet });
}

interface CachedQuery<Data> {
  query: DocumentNode;
  variables: OperationVariables;
  /** As it is cached. */
  data: Data;
}

/**
 * Puts a longer list in the place of a cached one. Only what is new in it is written whole: a phone would need half a
 * second for writing a hundred posts again with each page. Call it in a batch. Answers false, and does nothing, where
 * the rows are no records of their own.
 */
export function appendToList<Data>(
  cache: ApolloCache,
  { query, variables, data }: CachedQuery<Data>,
  path: string,
  rows: readonly unknown[],
): boolean {
  const held = new Set(valueAt(data, path) as unknown[]);
  const added = rows.filter((row) => !held.has(row));
  if (rows.length === 0 || !rows.every((row) => cache.identify(row as StoreObject))) return false;

  const [operation] = query.definitions;
  if (operation?.kind !== Kind.OPERATION_DEFINITION) return false;
  const grown = withValueAt(data, path, rows);
  const selectionSet = selectRecords(operation.selectionSet, grown, path.split('.'));
  if (!selectionSet) return false;
  if (added.length > 0) {
    const page = withValueAt(data, path, added) as StoreObject;
    // Without `overwrite` the cache warns developers of the rows that this leaves out.
    cache.writeQuery({ query, variables, data: page, overwrite: true });
  }
  const records: DocumentNode = { kind: Kind.DOCUMENT, definitions: [{ ...operation, selectionSet }] };
  cache.writeQuery({ query: records, variables, data: grown as StoreObject });
  return true;
}
