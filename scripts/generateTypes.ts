import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { generatedFolder, loadDocuments, mistakesIn, typesFor } from './documentTypes.ts';

const documents = await loadDocuments();
const mistakes = mistakesIn(documents);
if (mistakes.length > 0) {
  console.error(mistakes.join('\n'));
  process.exit(1);
}

mkdirSync(generatedFolder, { recursive: true });
for (const file of new Set(documents.map((exported) => exported.file))) {
  writeFileSync(join(generatedFolder, file), await typesFor(file, documents));
}
console.log(`Wrote the types of ${documents.length} documents.`);
