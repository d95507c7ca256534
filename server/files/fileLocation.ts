import type { Bucket } from '../../app/platform/backend/protocol.ts';

export interface FileLocation {
  bucket: Bucket;
  path: string;
}

const LONGEST_PATH = 500;

/** The reverse of `filePath`. Undefined for anything but a plain path in one of the buckets. */
export function fileLocation(address: string): FileLocation | undefined {
  const [, bucket, encoded] = /^\/files\/(main|posts)\/([^?#]+)/.exec(address) ?? [];
  if (!encoded) return undefined;
  const names = encoded.split('/').map(decodeName);
  const path = `/${names.join('/')}`;
  return names.every(isPlainName) && path.length <= LONGEST_PATH
    ? { bucket: bucket as Bucket, path }
    : undefined;
}

export function mayWrite(uid: string, { path }: FileLocation): boolean {
  return [`/users/${uid}/`, '/assets/', '/cards/'].some((folder) => path.startsWith(folder));
}

function decodeName(encoded: string): string {
  try {
    return decodeURIComponent(encoded);
  } catch {
    return '';
  }
}

function isPlainName(name: string): boolean {
  return !/^\.{0,2}$|[/\\\p{Cc}]/u.test(name);
}
