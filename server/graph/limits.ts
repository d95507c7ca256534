import {
  type ExecutionArgs,
  type FieldNode,
  getNamedType,
  getNullableType,
  getOperationAST,
  type GraphQLField,
  type GraphQLNamedType,
  isListType,
  isObjectType,
  Kind,
  parse,
  type SelectionSetNode,
  valueFromASTUntyped,
} from 'graphql';
import { createGraphQLError, type Plugin } from 'graphql-yoga';
import { isTooDeep } from '../base/nesting.ts';
import { page } from './paging.ts';

const MOST_TOKENS = 3000;
const DEEPEST_FIELD = 10;

/** The unit of cost is one value of the answer. The others are what a search and a query cost beside it. */
const cost = { most: 400_000, rootField: 10_000, nestedField: 200 };

/** A list that takes no page size, such as a squad's cards, is short. */
const UNPAGED_LIST = 10;

/** One thread answers everybody, so a request that could keep it for long is refused before it starts. */
export const limits: Plugin = {
  onParse: ({ setParseFn }) =>
    setParseFn((source, options) => parse(source, { ...options, maxTokens: MOST_TOKENS })),
  onExecute({ args, setResultAndStopExecution }) {
    if (isTooDeep(args.variableValues) || costOf(args) > cost.most) {
      const error = createGraphQLError('This request asks for too much.', {
        extensions: { code: 'REFUSED' },
      });
      setResultAndStopExecution({ errors: [error] });
    }
  },
};

/** As if every list were full. Counting stops at the limit: fragments can multiply without end. */
function costOf({ schema, document, operationName, variableValues }: ExecutionArgs): number {
  const operation = getOperationAST(document, operationName);
  if (!operation) return 0;
  const fragments = document.definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION);
  const defaults = (operation.variableDefinitions ?? []).map(({ variable, defaultValue }) => [
    variable.name.value,
    defaultValue && valueFromASTUntyped(defaultValue),
  ]);
  const variables = { ...Object.fromEntries(defaults), ...variableValues };
  let total = 0;

  function add(
    { selections }: SelectionSetNode,
    type: GraphQLNamedType | null | undefined,
    rows: number,
    depth: number,
  ) {
    for (const selection of selections) {
      total += depth > DEEPEST_FIELD ? Infinity : rows;
      if (total > cost.most) return;
      if (selection.kind !== Kind.FIELD) {
        const fragment =
          selection.kind === Kind.INLINE_FRAGMENT
            ? selection
            : fragments.find(({ name }) => name.value === selection.name.value)!;
        add(fragment.selectionSet, type, rows, depth);
        continue;
      }
      if (depth === 1) total += cost.rootField;
      if (!selection.selectionSet) continue;
      total += cost.nestedField;
      const field = isObjectType(type) ? schema.getField(type, selection.name.value) : undefined;
      const each = field ? Math.max(rowsOf(field, selection, variables), 1) : 1;
      add(selection.selectionSet, getNamedType(field?.type), rows * each, depth + 1);
    }
  }

  add(operation.selectionSet, schema.getRootType(operation.operation), 1, 1);
  return total;
}

function rowsOf(
  field: GraphQLField<unknown, unknown>,
  node: FieldNode,
  variables: Record<string, unknown>,
): number {
  if (!isListType(getNullableType(field.type))) return 1;
  const given = (node.arguments ?? []).map(({ name, value }) => [
    name.value,
    valueFromASTUntyped(value, variables),
  ]);
  const args = Object.fromEntries(given);
  // The graph answers a search by id as a list.
  if (args.id != null) return 1;
  const isPaged = field.args.some(({ name }) => name === 'first' || name === 'limit');
  return isPaged ? page(args).limit : UNPAGED_LIST;
}
