import { appInfo } from '../../platform/device/appInfo';
import { withFileScheme } from '../../platform/files/fileNames';

export const isLocalFileUrl = (url: string): boolean =>
  ['file://', '/', 'ph://', 'content://'].some((start) => url.startsWith(start));

/** Android opens a bare path only as a `file://` URL. */
export const safeFileUrl = (path: string): string =>
  appInfo.system === 'android' ? withFileScheme(path) : path;
