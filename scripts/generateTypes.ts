import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { generated, generatedFolder, loadDocuments, mistakesIn } from './documentTypes.ts';

const documents = await loadDocuments();
const mistakes = mistakesIn(documents);
if (mistakes.length > 0) {
  console.error(mistakes.join('\n'));
  process.exit(1);
}

mkdirSync(generatedFolder, { recursive: true });
for (const [file, text] of Object.entries(await generated(documents)))
  writeFileSync(join(generatedFolder, file), text);
console.log(`Wrote the types of ${documents.length} documents.`);
