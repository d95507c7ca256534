import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';

import { generatedFolder, loadDocuments, mistakesIn, typesFor } from './documentTypes.ts';

const documents = await loadDocuments();

const repeated = (names: string[]) => names.filter((name, index) => names.indexOf(name) !== index);

test('every document fits the schema and carries each of its fragments once', () => {
  expect(mistakesIn(documents)).toEqual([]);
});

test('a document that does not fit is named', () => {
  const document = gql('query Odd { currentUser { shoeSize } }');
  expect(mistakesIn([{ ...documents[0]!, exportName: 'ODD', document }])).toEqual([
    expect.stringMatching(/ODD: .*shoeSize/),
  ]);
});

test('no fragment is defined twice, and no export name is used twice', () => {
  const fragments = documents.filter(({ definition }) => definition.kind === 'FragmentDefinition');
  expect(repeated(fragments.map(({ definition }) => definition.name!.value))).toEqual([]);
  expect(repeated(documents.map(({ exportName }) => exportName))).toEqual([]);
});

test('the generated types are up to date: else run `npm run generate`', async () => {
  const files = [...new Set(documents.map(({ file }) => file))];
  expect(readdirSync(generatedFolder).sort()).toEqual(files.sort());
  for (const file of files) {
    expect(readFileSync(join(generatedFolder, file), 'utf8')).toBe(await typesFor(file, documents));
  }
});
