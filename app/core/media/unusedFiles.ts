import { files } from '../../platform/files/files';
import { imageCache } from '../../platform/files/imageCache';
import { editorDraft } from '../editorDraft';

const DAY_MS = 24 * 60 * 60 * 1000;

/** Newer files may still be in use: another open tab shares them. */
export const aDayAgo = () => Date.now() - DAY_MS;

/**
 * Removes the captures, crops and picked photos made before this time, and outdated downloads, except those
 * of the editor's drafts.
 */
export async function removeUnusedFiles(before: number): Promise<void> {
  const uris = [...(await files.madeBefore(before)), ...(await imageCache.outdated())];
  // Read after the wait: at a sign-out, the open editor saves its draft meanwhile.
  const drafts = editorDraft.readAll();
  for (const uri of uris) {
    const name = uri.slice(uri.lastIndexOf('/') + 1);
    if (!drafts.includes(name)) await files.remove(uri);
  }
}
