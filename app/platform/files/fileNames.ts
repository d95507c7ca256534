import { newUuid } from '../device/uuid';

const mediaTypes: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  gif: 'image/gif',
  heic: 'image/heic',
  svg: 'image/svg+xml',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
};

export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

export const hasScheme = (address: string) => /^[a-z][a-z\d+.-]*:/i.test(address);

export const withFileScheme = (path: string) => (hasScheme(path) ? path : `file://${path}`);

/** In lower case, without the dot. */
export const extensionOf = (address: string) =>
  /\.(\w{1,5})$/.exec(address.replace(/[?#].*/, ''))?.[1]?.toLowerCase();

export const mediaTypeOf = (address: string): string | undefined => mediaTypes[extensionOf(address) ?? ''];

export const extensionFor = (mediaType: string) =>
  Object.keys(mediaTypes).find((key) => mediaTypes[key] === mediaType);

export const newFileName = (extension: string) => `made-${Date.now()}-${newUuid()}.${extension}`;

/** When `newFileName` made this file's name. Undefined for all other names. */
export function madeAt(uri: string): number | undefined {
  const time = /\/made-(\d+)-[^/]*$/.exec(uri)?.[1];
  return time ? Number(time) : undefined;
}
