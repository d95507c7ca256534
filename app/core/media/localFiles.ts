import { appInfo } from '../../platform/device/appInfo';
import { hasScheme } from '../../platform/files/fileNames';

export const isLocalFileUrl = (url: string): boolean =>
  ['file://', '/', 'ph://', 'content://'].some((start) => url.startsWith(start));

/** Android opens a bare path only as a file address. */
export function safeFileUrl(path: string): string {
  const isAddress = hasScheme(path) || path.startsWith('http') || path.startsWith('file');
  return appInfo.system !== 'android' || isAddress ? path : `file://${path}`;
}
