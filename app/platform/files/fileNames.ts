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

export const isWebUrl = (url: string) => /^https?:\/\//i.test(url);

export const hasScheme = (url: string) => /^[a-z][a-z\d+.-]*:/i.test(url);

export const withFileScheme = (path: string) => (hasScheme(path) ? path : `file://${path}`);

/** In lower case, without the dot. */
export const extensionOf = (url: string) =>
  /\.(\w{1,5})$/.exec(url.replace(/[?#].*/, ''))?.[1]?.toLowerCase();

export const mediaTypeOf = (url: string): string | undefined => mediaTypes[extensionOf(url) ?? ''];

export const extensionFor = (mediaType: string) =>
  Object.keys(mediaTypes).find((key) => mediaTypes[key] === mediaType);

export const newFileName = (extension: string) => `made-${Date.now()}-${newUuid()}.${extension}`;

/** When `newFileName` made this file's name. Undefined for all other names. */
export function madeAt(uri: string): number | undefined {
  const time = /\/made-(\d+)-[^/]*$/.exec(uri)?.[1];
  return time ? Number(time) : undefined;
}
