/*
 * Walks a response alongside the query that asked for it and puts [] where a list field has no
 * value. The selection sets say which fields to expect, `listFields` says which of them are lists,
 * and the response is changed in place before it is passed on.
 */
import { ApolloLink } from '@apollo/client';
import {
  type DocumentNode,
  type FieldNode,
  type FragmentDefinitionNode,
  Kind,
  type SelectionSetNode,
} from 'graphql';
import { tap } from 'rxjs';

import { listFields } from '../generated/listFields';

type ResponseRecord = Record<string, unknown>;

/**
 * Keyed by the syntax node, so a document sent again isn't resolved again.
 */
const knownFields = new WeakMap<SelectionSetNode, FieldNode[]>();

/** The selected fields, with all fragments resolved. */
function fieldsOf(selected: SelectionSetNode, fragments: FragmentDefinitionNode[]): FieldNode[] {
  const known = knownFields.get(selected);
  if (known) return known;
  const fields = selected.selections.flatMap((selection) => {
    if (selection.kind === Kind.FIELD) return selection;
    const spread =
      selection.kind === Kind.INLINE_FRAGMENT
        ? selection
        : fragments.find(({ name }) => name.value === selection.name.value)!;
    return fieldsOf(spread.selectionSet, fragments);
  });
  knownFields.set(selected, fields);
  return fields;
}

function fillLists({ definitions }: DocumentNode, data: ResponseRecord, rootType: string): void {
  const fragments = definitions.filter((each) => each.kind === Kind.FRAGMENT_DEFINITION);
  const operation = definitions.find((each) => each.kind === Kind.OPERATION_DEFINITION)!;

  function fill(record: ResponseRecord, type: unknown, selected: SelectionSetNode) {
    for (const { alias, name, selectionSet } of fieldsOf(selected, fragments)) {
      // The response uses the alias, the schema the name: `friends: likes` on a Post is read from
      // `friends` but looked up as `Post.likes`.
      const key = (alias ?? name).value;
      const value = record[key];
      // The loose comparison also catches undefined, for a field the server left out.
      if (value == null) {
        if (listFields.has(`${type}.${name.value}`)) record[key] = [];
      } else if (selectionSet) {
        const inner = (Array.isArray(value) ? value : [value]) as (ResponseRecord | null)[];
        // Without a `__typename` in the object, no list directly in it would be recognised.
        for (const each of inner) if (each) fill(each, each.__typename, selectionSet);
      }
    }
  }
  fill(data, rootType, operation.selectionSet);
}

/** Turns null into [] for every list: a server may respond with null for an empty one. */
export const createEmptyListsLink = () =>
  new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap(({ data, errors }) => {
        const rootType = operation.operationType === 'mutation' ? 'Mutation' : 'Query';
        if (data && !errors) fillLists(operation.query, data, rootType);
      }),
    ),
  );
