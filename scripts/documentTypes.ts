import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { codegen } from '@graphql-codegen/core';
import * as operations from '@graphql-codegen/typescript-operations';
import {
  buildASTSchema,
  isListType,
  isNonNullType,
  isObjectType,
  Kind,
  NoUnusedFragmentsRule,
  parse,
  specifiedRules,
  validate,
  type DocumentNode,
  type ExecutableDefinitionNode,
} from 'graphql';
import { format, resolveConfig } from 'prettier';

import { schemaTexts } from '../server/graph/schemaTexts.ts';

const apiFolder = join(import.meta.dirname, '../app/api');
export const generatedFolder = join(apiFolder, 'generated');

/** Some documents are built for one event. Their types are generated with this id. */
const SAMPLE_EVENT_ID = 'sample';

export interface ExportedDocument {
  file: string;
  exportName: string;
  document: DocumentNode;
  /** The document's first definition. Those after it are the fragments that it uses. */
  definition: ExecutableDefinitionNode;
}

export async function loadDocuments(): Promise<ExportedDocument[]> {
  const folder = join(apiFolder, 'documents');
  const found: ExportedDocument[] = [];
  for (const file of readdirSync(folder).filter((name) => /^\w+\.ts$/.test(name))) {
    const exports: object = await import(pathToFileURL(join(folder, file)).href);
    for (const exportName of Object.keys(exports).sort()) {
      const value = Reflect.get(exports, exportName);
      const document = typeof value === 'function' ? value(SAMPLE_EVENT_ID) : value;
      if (document.kind !== Kind.DOCUMENT) continue;
      found.push({ file, exportName, document, definition: document.definitions[0] });
    }
  }
  return found;
}

/** The schema that the app needs from any server, and that of the local server. */
const schemas = {
  'server.graphql': parse(readFileSync(join(apiFolder, 'server.graphql'), 'utf8')),
  'the local server': parse(schemaTexts([SAMPLE_EVENT_ID]).join('\n')),
};

/** Validates the documents against both schemas. Returns one line for each error. */
export function mistakesIn(documents: ExportedDocument[]): string[] {
  const fragmentRules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule);
  return Object.entries(schemas).flatMap(([name, text]) => {
    const schema = buildASTSchema(text);
    return documents.flatMap((exported) =>
      validate(schema, exported.document, isFragment(exported) ? fragmentRules : specifiedRules).map(
        (error) => `${exported.file}, ${exported.exportName}, by ${name}: ${error.message}`,
      ),
    );
  });
}

const isFragment = ({ definition }: ExportedDocument) => definition.kind === Kind.FRAGMENT_DEFINITION;

/** An operation's types are named after its export, because operation names are not unique. */
function typeNameOf(exported: ExportedDocument): string {
  return isFragment(exported) ? exported.definition.name!.value : exported.exportName;
}

function asSource(exported: ExportedDocument, type: 'standard' | 'external') {
  const definition = { ...exported.definition, name: { kind: Kind.NAME, value: typeNameOf(exported) } };
  return { type, document: { kind: Kind.DOCUMENT, definitions: [definition] } as DocumentNode };
}

function documentType(exported: ExportedDocument): string {
  const name = typeNameOf(exported);
  const parameters = isFragment(exported) ? name : `${name}_Data, ${name}_Variables`;
  return `export type ${exported.exportName} = TypedDocumentNode<${parameters}>;`;
}

/** Returns the contents of all generated files, by file name. */
export async function generated(documents: ExportedDocument[]): Promise<Record<string, string>> {
  const texts: Record<string, string> = { 'listFields.ts': await listFields() };
  for (const file of new Set(documents.map((exported) => exported.file)))
    texts[file] = await typesFor(file, documents);
  return texts;
}

/** Lists the fields that always return a list. The documents alone don't show that. */
function listFields(): Promise<string> {
  const types = Object.values(buildASTSchema(schemas['server.graphql']).getTypeMap());
  const names = types.filter(isObjectType).flatMap((owner) =>
    Object.values(owner.getFields())
      .filter(({ type }) => isNonNullType(type) && isListType(type.ofType))
      .map(({ name }) => `${owner.name}.${name}`),
  );
  return tidied(
    'listFields.ts',
    `// Made by \`npm run generate\` from server.graphql. Do not edit.
    export const listFields: ReadonlySet<string> = new Set(${JSON.stringify(names)});`,
  );
}

/** Generates the types for one file of documents. */
async function typesFor(file: string, all: ExportedDocument[]): Promise<string> {
  const own = all.filter((exported) => exported.file === file);
  const foreign = all.filter((exported) => exported.file !== file && isFragment(exported));

  const output = await codegen({
    filename: file,
    schema: schemas['server.graphql'],
    documents: [
      ...own.map((exported) => asSource(exported, 'standard')),
      ...foreign.map((exported) => asSource(exported, 'external')),
    ],
    skipDocumentsValidation: true,
    plugins: [{ operations: {} }],
    pluginMap: { operations },
    config: {
      namingConvention: 'keep',
      omitOperationSuffix: true,
      operationResultSuffix: '_Data',
      inlineFragmentTypes: 'combine',
      nonOptionalTypename: true,
      skipTypeNameForRoot: true,
      disableDescriptions: true,
      scalars: { ID: 'string' },
    },
  });
  const types = tidy(output);

  const used = foreign.filter((exported) => new RegExp(`(?<!')\\b${typeNameOf(exported)}\\b`).test(types));
  const imports = Object.entries(Object.groupBy(used, (exported) => exported.file)).map(
    ([from, fragments]) => `import type { ${fragments!.map(typeNameOf).join(', ')} } from './${from}';`,
  );
  const text = [
    `// Made by \`npm run generate\` from documents/${file}. Do not edit.`,
    "import type { TypedDocumentNode } from '@apollo/client';",
    ...imports,
    '',
    types,
    '',
    ...own.map(documentType),
  ].join('\n');
  return tidied(file, text);
}

async function tidied(file: string, text: string): Promise<string> {
  const filepath = join(generatedFolder, file);
  return format(text, { ...(await resolveConfig(filepath)), filepath, objectWrap: 'collapse' });
}

/** Removes code that the generator adds for features that the app doesn't use. */
function tidy(types: string): string {
  return types
    .replaceAll(/^(\/\*\* Internal type.*|(export )?type (Exact|Incremental)<.*)\n/gm, '')
    .replaceAll(/Variables = Exact<(\{.*?\})>;\s*/gs, '_Variables = $1;\n')
    .replaceAll(/\{ __typename: '\w+' \}\s*& /g, '')
    .replaceAll(' | undefined', '');
}
