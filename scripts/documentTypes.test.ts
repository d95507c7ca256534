/*
 * Loads the app's GraphQL documents once, then checks them against both schemas, their names for
 * duplicates, and the generated files against a fresh generation in memory.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';

import { generated, generatedFolder, loadDocuments, mistakesIn } from './documentTypes.ts';

const documents = await loadDocuments();

/**
 * Keeps each name that has already occurred earlier in the list: A, B, A gives one A.
 */
const repeated = (names: string[]) => names.filter((name, index) => names.indexOf(name) !== index);

test('every document is valid for both schemas and includes each of its fragments once', () => {
  expect(mistakesIn(documents)).toEqual([]);
});

test('an invalid document is reported by name', () => {
  const document = gql('query Odd { currentUser { shoeSize } }');
  // The first real document only lends its file name and definition. One wrong field gives two
  // messages, one for each schema.
  expect(mistakesIn([{ ...documents[0]!, exportName: 'ODD', document }])).toEqual([
    expect.stringMatching(/ODD, by server.graphql: .*shoeSize/),
    expect.stringMatching(/ODD, by the local server: .*shoeSize/),
  ]);
});

test('no fragment is defined twice, and no export name is used twice', () => {
  const fragments = documents.filter(({ definition }) => definition.kind === 'FragmentDefinition');
  expect(repeated(fragments.map(({ definition }) => definition.name!.value))).toEqual([]);
  expect(repeated(documents.map(({ exportName }) => exportName))).toEqual([]);
});

test('the generated types are up to date (if not, run `npm run generate`)', async () => {
  // The whole folder is read, so a leftover file fails the test just like a missing or outdated
  // one.
  const present = readdirSync(generatedFolder).map((file) => [
    file,
    readFileSync(join(generatedFolder, file), 'utf8'),
  ]);
  expect(Object.fromEntries(present)).toEqual(await generated(documents));
});
