import { appInfo } from '../../platform/device/appInfo';
import { hasScheme } from '../../platform/files/fileNames';
import { files } from '../../platform/files/files';

export const isLocalFileUrl = (url: string): boolean =>
  ['file://', '/', 'ph://'].some((start) => url.startsWith(start));

/** A new place for a picture in the cache folder; nothing is created there. */
export function makeImagePath(): string {
  const uri = files.newName('png');
  // In the browser a bare path would be taken for an address of the server.
  return appInfo.system === 'ios' ? uri.replace('file://', '') : uri;
}

/** Android opens a bare path only as a file address. */
export function safeFileUrl(path: string): string {
  const isAddress = hasScheme(path) || path.startsWith('http') || path.startsWith('file');
  return appInfo.system !== 'android' || isAddress ? path : `file://${path}`;
}
