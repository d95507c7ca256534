import type { ApolloCache, DocumentNode, OperationVariables, StoreObject } from '@apollo/client';
import { type FieldNode, Kind, type SelectionSetNode } from 'graphql';

import { valueAt, withValueAt } from './dottedPath';

const select = (...selections: FieldNode[]): SelectionSetNode => ({ kind: Kind.SELECTION_SET, selections });

/** Selects the fields that make up a record's cache id. */
const idFieldsOf = (record: StoreObject): FieldNode[] =>
  ['__typename', 'id', 'season']
    .filter((name) => name in record)
    .map((value) => ({ kind: Kind.FIELD, name: { kind: Kind.NAME, value } }));

/** Narrows a selection to the list at the path, and its rows to the fields of their cache ids. */
function selectIds(
  selection: SelectionSetNode | undefined,
  value: unknown,
  [key, ...path]: string[],
): SelectionSetNode | undefined {
  if (key === undefined) return select(...idFieldsOf((value as StoreObject[])[0]!));
  const inner = (value as StoreObject)[key];
  if (Array.isArray(value)) return selectIds(selection, inner, path);
  const field = selection?.selections.find(
    (each): each is FieldNode => each.kind === Kind.FIELD && (each.alias ?? each.name).value === key,
  );
  const selectionSet = selectIds(field?.selectionSet, inner, path);
  return field && selectionSet && select(...idFieldsOf(value as StoreObject), { ...field, selectionSet });
}

interface CachedQuery<Data> {
  query: DocumentNode;
  variables: OperationVariables;
  /** The cached data. */
  data: Data;
}

/**
 * Adds rows to a cached list. `allRows` also has the rows that are already in it. Writes all fields only for
 * the new rows: on a phone, rewriting a hundred posts with each page takes half a second. Call it in a batch.
 * Returns false and changes nothing if the rows have no cache ids.
 */
export function appendToList<Data>(
  cache: ApolloCache,
  { query, variables, data }: CachedQuery<Data>,
  path: string,
  allRows: readonly unknown[],
): boolean {
  const cached = new Set(valueAt(data, path) as unknown[]);
  const added = allRows.filter((row) => !cached.has(row));
  if (allRows.length === 0 || !allRows.every((row) => cache.identify(row as StoreObject))) return false;

  const [operation] = query.definitions;
  if (operation?.kind !== Kind.OPERATION_DEFINITION) return false;
  const grown = withValueAt(data, path, allRows);
  const selectionSet = selectIds(operation.selectionSet, grown, path.split('.'));
  if (!selectionSet) return false;
  if (added.length > 0) {
    const page = withValueAt(data, path, added) as StoreObject;
    // Without `overwrite`, Apollo warns about the rows that are missing here.
    cache.writeQuery({ query, variables, data: page, overwrite: true });
  }
  const records: DocumentNode = { kind: Kind.DOCUMENT, definitions: [{ ...operation, selectionSet }] };
  cache.writeQuery({ query: records, variables, data: grown as StoreObject });
  return true;
}
