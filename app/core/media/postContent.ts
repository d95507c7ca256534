// A template is stored as UTF-16 text: little-endian, without a byte order mark.

// More arguments than this in one call would overflow the stack.
const UNITS_AT_ONCE = 8192;

export function encodePostContent(text: string): Uint8Array<ArrayBuffer> {
  const view = new DataView(new ArrayBuffer(text.length * 2));
  for (let index = 0; index < text.length; index++) view.setUint16(index * 2, text.charCodeAt(index), true);
  return new Uint8Array(view.buffer);
}

export function decodePostContent(bytes: Uint8Array): string {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const units = Uint16Array.from({ length: Math.floor(bytes.length / 2) }, (_, index) =>
    view.getUint16(index * 2, true),
  );
  let text = '';
  for (let start = 0; start < units.length; start += UNITS_AT_ONCE) {
    text += String.fromCharCode(...units.subarray(start, start + UNITS_AT_ONCE));
  }
  // Some old templates were cut off inside their last value; closing it lets them open.
  return bytes.length % 2 === 0 ? text : `${text}"}`;
}
