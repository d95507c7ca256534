import { pageDatabase } from '../storage/pageDatabase';
import { fetchFile } from './fetchFile';

/** The browser's files, by their `file://` names. */
export const storedBlobs = pageDatabase<Blob>('files');

export const isStoredName = (uri: string) => uri.startsWith('file://');

/** The content behind a stored file's name, or behind any address that a page can fetch. */
export async function blobOf(uri: string): Promise<Blob> {
  if (!isStoredName(uri)) return fetchFile(uri, (response) => response.blob());
  const blob = await storedBlobs.get(uri);
  if (!blob) throw new Error(`No such file: ${uri}`);
  return blob;
}
