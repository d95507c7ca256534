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
  Lexer,
  parse,
  type SelectionSetNode,
  Source,
  TokenKind,
  valueFromASTUntyped,
} from 'graphql';
import { createGraphQLError, type Plugin } from 'graphql-yoga';

import { isTooDeep } from '../base/nesting.ts';
import { page } from './paging.ts';

/** Limits for the text of a request. Parsed texts are cached, so the limits also bound that memory. */
const max = { characters: 20_000, tokens: 3000, brackets: 40 };
const MAX_FIELD_DEPTH = 10;
const MAX_RESPONSE_LENGTH = 10_000_000;

/**
 * One value in the response costs 1. The other costs are those of a search and of an SQL query, in the same
 * unit.
 */
const cost = { max: 490_000, rootField: 100_000, nestedField: 200, argumentCharacter: 0.1 };

/**
 * The assumed length of a list without a page size. Such lists are short within a row (a player's positions),
 * but not at the root (a player's prices).
 */
const unpagedList = { nested: 10, root: 200 };

const tooMuch = () =>
  createGraphQLError('This request asks for too much.', { extensions: { code: 'REFUSED' } });

/**
 * Query complexity limits. One thread serves all clients, so a request that could block it is refused before
 * it runs.
 */
export const limits: Plugin = {
  onParse: ({ setParseFn }) =>
    setParseFn((text: string, options) => {
      if (text.length > max.characters || hasTooDeepBrackets(text)) throw tooMuch();
      return parse(text, { ...options, maxTokens: max.tokens });
    }),
  onExecute({ args, setResultAndStopExecution }) {
    if (isTooDeep(args.variableValues) || costOf(args) > cost.max)
      return setResultAndStopExecution({ errors: [tooMuch()] });
    return {
      // A long text or alias that is repeated in each row costs nothing before the response is serialized.
      onExecuteDone({ result, setResult }) {
        if (lengthOf(result) > MAX_RESPONSE_LENGTH) setResult({ errors: [tooMuch()] });
      },
    };
  },
};

/** The parser is recursive: deeply nested brackets would overflow the stack. */
function hasTooDeepBrackets(text: string): boolean {
  const lexer = new Lexer(new Source(text));
  let depth = 0;
  while (depth <= max.brackets && lexer.advance().kind !== TokenKind.EOF) {
    if ('[{'.includes(lexer.token.kind)) depth++;
    if (']}'.includes(lexer.token.kind)) depth--;
  }
  return depth > max.brackets;
}

/** Estimates the length of the value's JSON without serializing it. */
function lengthOf(value: unknown): number {
  if (typeof value === 'string') return value.length + 1;
  if (typeof value !== 'object' || value === null) return 1;
  if (Array.isArray(value)) return value.reduce<number>((sum, item) => sum + lengthOf(item), 1);
  let length = 1;
  for (const key in value) length += key.length + lengthOf(value[key as keyof object]);
  return length;
}

/**
 * Estimates the cost of a request as if every list were full. Counting stops at the limit, since nested
 * fragments can multiply the fields endlessly.
 */
function costOf({ schema, document, operationName, variableValues }: ExecutionArgs): number {
  const operation = getOperationAST(document, operationName);
  if (!operation) return 0;
  const fragments = document.definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION);
  const defaults = (operation.variableDefinitions ?? []).map(({ variable, defaultValue }) => [
    variable.name.value,
    defaultValue && valueFromASTUntyped(defaultValue),
  ]);
  // The object has no prototype: with one, a variable named "constructor" would always seem to have a value.
  const variables = Object.assign(Object.create(null), Object.fromEntries(defaults), variableValues);
  let total = 0;

  function add(
    { selections }: SelectionSetNode,
    type: GraphQLNamedType | null | undefined,
    rows: number,
    depth: number,
  ) {
    for (const selection of selections) {
      total += depth > MAX_FIELD_DEPTH ? Infinity : rows;
      if (total > cost.max) return;
      if (selection.kind !== Kind.FIELD) {
        const fragment =
          selection.kind === Kind.INLINE_FRAGMENT
            ? selection
            : fragments.find(({ name }) => name.value === selection.name.value)!;
        add(fragment.selectionSet, type, rows, depth);
        continue;
      }
      if (depth === 1) total += cost.rootField;
      const args = argumentsOf(selection, variables);
      if (selection.arguments?.length) total += rows * lengthOf(args) * cost.argumentCharacter;
      if (!selection.selectionSet) continue;
      total += cost.nestedField;
      const field = isObjectType(type) ? schema.getField(type, selection.name.value) : undefined;
      const each = field ? Math.max(rowsOf(field, args, depth === 1), 1) : 1;
      add(selection.selectionSet, getNamedType(field?.type), rows * each, depth + 1);
    }
  }

  add(operation.selectionSet, schema.getRootType(operation.operation), 1, 1);
  return total;
}

function argumentsOf(node: FieldNode, variables: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(
    (node.arguments ?? []).map(({ name, value }) => [name.value, valueFromASTUntyped(value, variables)]),
  );
}

function rowsOf(
  field: GraphQLField<unknown, unknown>,
  args: Record<string, unknown>,
  atRoot: boolean,
): number {
  if (!isListType(getNullableType(field.type))) return 1;
  // `Post(id:)` returns a list with one post. In `userPlayers(id:)` the id is that of the list's owner.
  if (args.id != null && field.name === getNamedType(field.type).name) return 1;
  const isPaged = field.args.some(({ name }) => name === 'first' || name === 'limit');
  return isPaged ? page(args).limit : unpagedList[atRoot ? 'root' : 'nested'];
}
