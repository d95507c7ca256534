// The list has no type that a browser would run as code, such as HTML and SVG: such uploads are served as
// plain bytes. No text can match a signature either, because a malicious SVG could take minutes to decode.
const signatures: [type: string, start: RegExp][] = [
  ['image/png', /^\x89PNG\r\n/],
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/gif', /^GIF8[79]a/],
  ['image/webp', /^RIFF.{4}WEBP/s],
  ['image/avif', /^\0\0..ftypavi[fs]/s],
  ['image/heic', /^\0\0..ftyp(?:hei[cx]|m[is]f1)/s],
  ['video/quicktime', /^\0\0..ftypqt/s],
  ['video/mp4', /^\0\0..ftyp/s],
  ['video/webm', /^.E\xdf\xa3/s],
];

/** Detects the type by the first bytes, because uploads have no type and mostly no file extension. */
export function mediaType(bytes: Uint8Array): string {
  const start = String.fromCharCode(...bytes.subarray(0, 12));
  return signatures.find(([, signature]) => signature.test(start))?.[0] ?? 'application/octet-stream';
}
