import { filePath, type Bucket } from '../../app/platform/backend/protocol.ts';

const MAX_URL_LENGTH = 2000;

/**
 * Returns the normalized path under which a file is stored, or undefined for an invalid path. Each name is
 * decoded once and stays one name, because users name their card designs and may use slashes and dots.
 */
export function fileAddress(path: string): string | undefined {
  const [, bucket, rest] = /^\/files\/(main|posts)\/([^?#]+)/.exec(path) ?? [];
  const names = rest?.split('/').map(decodeName);
  if (!names?.every(isName) || path.length > MAX_URL_LENGTH) return undefined;
  return filePath(bucket as Bucket, names);
}

export function mayWrite(uid: string, address: string): boolean {
  const path = address.replace(/^\/files\/\w+/, '');
  return [`/users/${uid}/`, '/assets/', '/cards/'].some((folder) => path.startsWith(folder));
}

function decodeName(encoded: string): string {
  try {
    return decodeURIComponent(encoded);
  } catch {
    return '';
  }
}

function isName(name: string): boolean {
  return !/^\.{0,2}$|\p{Cc}/u.test(name);
}
