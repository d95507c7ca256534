// Nothing that a browser would run (HTML, SVG) stands here: such an upload is served as plain bytes. Nor does a text
// fit any of these, for an SVG can be made to take minutes to read.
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

/** What the first bytes say: uploads come without a type, and mostly without a file ending. */
export function mediaType(bytes: Uint8Array): string {
  const start = String.fromCharCode(...bytes.subarray(0, 12));
  return signatures.find(([, signature]) => signature.test(start))?.[0] ?? 'application/octet-stream';
}
