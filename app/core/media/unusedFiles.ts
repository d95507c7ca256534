import { files } from '../../platform/files/files';
import { imageCache } from '../../platform/files/imageCache';
import { editorDraft } from '../editorDraft';

const DAY_MS = 24 * 60 * 60 * 1000;

/** What may still be in use: another open tab shares these files. */
export const aDayAgo = () => Date.now() - DAY_MS;

/**
 * Removes the captures, crops and picked photos made before this time, and outdated downloads, except those of the
 * editor's drafts.
 */
export async function removeUnusedFiles(before: number): Promise<void> {
  const uris = [...(await files.madeBefore(before)), ...(await imageCache.outdated())];
  // Only now: at a sign-out the open editor writes its draft in the meantime.
  const drafts = editorDraft.readAnyones();
  for (const uri of uris) {
    const name = uri.slice(uri.lastIndexOf('/') + 1);
    if (!drafts.includes(name)) await files.remove(uri);
  }
}
