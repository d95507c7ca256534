import { files } from '../../platform/files/files';
import { editorDraft } from '../editorDraft';

const DAY_MS = 24 * 60 * 60 * 1000;

/** What may still be in use: another open tab shares these files. */
export const aDayAgo = () => Date.now() - DAY_MS;

/** Removes the captures, crops and picked photos made before this time, except those of the editor's draft. */
export async function removeUnusedFiles(before: number): Promise<void> {
  const draft = editorDraft.readAnyones();
  for (const uri of await files.madeBefore(before)) {
    const name = uri.slice(uri.lastIndexOf('/') + 1);
    if (!draft.includes(name)) await files.remove(uri);
  }
}
