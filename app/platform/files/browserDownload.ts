import { extensionFor, extensionOf } from './fileNames';
import { blobOf } from './storedFiles';

const KEEP_URL_MS = 60_000;

/** The file at `uri`, with a name that tells the user where it comes from and when it was saved. */
export async function namedFile(uri: string): Promise<File> {
  const blob = await blobOf(uri);
  const extension = extensionFor(blob.type) ?? extensionOf(uri) ?? 'jpg';
  const time = new Date().toISOString().slice(0, 19).replace(/[-:]/g, '').replace('T', '-');
  return new File([blob], `kovira-${time}.${extension}`, { type: blob.type });
}

export function browserDownload(file: File): void {
  const href = URL.createObjectURL(file);
  Object.assign(document.createElement('a'), { href, download: file.name }).click();
  setTimeout(() => URL.revokeObjectURL(href), KEEP_URL_MS);
}
