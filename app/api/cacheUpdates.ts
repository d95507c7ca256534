import type {
  ApolloCache,
  DocumentNode,
  OperationVariables,
  Reference,
  TypedDocumentNode,
} from '@apollo/client';
import { klona } from 'klona/json';

type Document<Data, Variables = OperationVariables> = DocumentNode | TypedDocumentNode<Data, Variables>;

function rewrite<Data>(
  read: () => unknown,
  change: (value: Data) => Data,
  write: (data: Data) => void,
): void {
  try {
    const cached = read() as Data | null;
    // A copy, since `change` may modify it, and every screen shares the cached objects.
    if (cached !== null) write(change(klona(cached)));
  } catch (error) {
    console.debug('Unable to update the cache', error);
  }
}

/** Changes a cached record. Does nothing unless all fields of the fragment are cached. Never throws. */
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

/**
 * Changes single fields of a record: `{ likesCount: (count) => count + 1 }`. Unlike `updateCachedNode`, it
 * also works if only some of the record's fields are cached.
 */
export function updateCachedFields<Fields extends object>(
  cache: ApolloCache,
  id: string,
  changes: { [Name in keyof Fields]?: (value: Fields[Name]) => Fields[Name] },
): void {
  cache.modify({ id, fields: changes as Record<string, (value: unknown) => never> });
}

type FieldArguments = Record<string, unknown>;

interface CachedLists {
  /** The cache id of the record that has the list. Leave it out for a list at the root of a query. */
  id?: string;
  /** The field's name in the schema, not an alias. */
  field: string;
  /** Selects the pages that were fetched with these arguments. Other arguments may have any value. */
  args?: FieldArguments;
}

/** Changes every cached page of a list. `change` also gets the arguments of that page. */
export function updateCachedLists(
  cache: ApolloCache,
  { id = 'ROOT_QUERY', field, args = {} }: CachedLists,
  change: (entries: readonly Reference[], args: FieldArguments) => readonly Reference[],
): void {
  cache.modify<Record<string, readonly Reference[] | null>>({
    id,
    fields: {
      [field](entries, { storeFieldName, canRead }) {
        // `storeFieldName` has the form `field({"first":15,"skip":0})`.
        const pageArgs: FieldArguments = JSON.parse(storeFieldName.slice(field.length + 1, -1) || '{}');
        const matches = Object.entries(args).every(([name, value]) => pageArgs[name] === value);
        if (!matches || !Array.isArray(entries)) return entries;
        return change(
          entries.filter((entry) => canRead(entry)),
          pageArgs,
        );
      },
    },
  });
}

/** Deletes a record from the cache, and so from every list that holds it. */
export function dropCachedRecord(cache: ApolloCache, id: string): void {
  // `evict` does nothing in an optimistic update.
  cache.modify({ id, fields: (_, { DELETE }) => DELETE });
}
