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
    // A copy, since `change` may alter it in place, and the cache shares what it answers with every screen.
    if (cached !== null) write(change(klona(cached)));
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

/**
 * Changes single fields of a record: `{ likesCount: (count) => count + 1 }`. Unlike a change through a fragment
 * it works with however few fields the record was loaded.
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
  /** The record that has the list; without it, the list is a query's. */
  id?: string;
  /** The server's name of the field, not a document's alias. */
  field: string;
  /** Only the pages asked with these arguments, whatever others they have. */
  args?: FieldArguments;
}

/** Changes every cached page of a list. `change` also gets the arguments that page was asked with. */
export function updateCachedLists(
  cache: ApolloCache,
  { id = 'ROOT_QUERY', field, args = {} }: CachedLists,
  change: (entries: readonly Reference[], args: FieldArguments) => readonly Reference[],
): void {
  cache.modify<Record<string, readonly Reference[] | null>>({
    id,
    fields: {
      [field](entries, { storeFieldName, canRead }) {
        // A page is filed as `field({"first":15,"skip":0})`.
        const asked: FieldArguments = JSON.parse(storeFieldName.slice(field.length + 1, -1) || '{}');
        const meant = Object.entries(args).every(([name, value]) => asked[name] === value);
        if (!meant || !Array.isArray(entries)) return entries;
        return change(
          entries.filter((entry) => canRead(entry)),
          asked,
        );
      },
    },
  });
}

/** Forgets a record, and so takes it out of every list that holds it. */
export function dropCachedRecord(cache: ApolloCache, id: string): void {
  // Not `evict`, which does nothing in an optimistic update.
  cache.modify({ id, fields: (_, { DELETE }) => DELETE });
}
