import { pageIndexedDb } from '../storage/pageIndexedDb';
import { fetchFile } from './fetchFile';

interface StoredFile {
  /** Not a `Blob`, because Safari can't store one in a private window. */
  bytes: ArrayBuffer;
  type: string;
}

/** The browser's replacement for a file system: files by their `file://` names. */
export const storedFiles = pageIndexedDb<StoredFile>('files');

export const isStoredName = (uri: string) => uri.startsWith('file://');

/** The content of a stored file, or of any URL that a page can fetch. */
export async function blobOf(uri: string): Promise<Blob> {
  if (!isStoredName(uri)) return fetchFile(uri, (response) => response.blob());
  const file = await storedFiles.get(uri);
  if (!file) throw new Error(`No such file: ${uri}`);
  return new Blob([file.bytes], { type: file.type });
}
