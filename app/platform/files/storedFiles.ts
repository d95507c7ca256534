import { pageIndexedDb } from '../storage/pageIndexedDb';
import { fetchFile } from './fetchFile';

interface StoredFile {
  /** Not a blob: in a private window Safari can't store one. */
  bytes: ArrayBuffer;
  type: string;
}

/** The browser's files, by their `file://` names. */
export const storedFiles = pageIndexedDb<StoredFile>('files');

export const isStoredName = (uri: string) => uri.startsWith('file://');

/** The content behind a stored file's name, or behind any address that a page can fetch. */
export async function blobOf(uri: string): Promise<Blob> {
  if (!isStoredName(uri)) return fetchFile(uri, (response) => response.blob());
  const file = await storedFiles.get(uri);
  if (!file) throw new Error(`No such file: ${uri}`);
  return new Blob([file.bytes], { type: file.type });
}
