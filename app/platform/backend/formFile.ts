/**
 * A file for a `FormData`. React Native can't make a `Blob` from bytes, but its `fetch` accepts any object
 * with a `bytes` function.
 */
export const formFile = (bytes: Uint8Array<ArrayBuffer>, name: string, type: string): Blob =>
  ({ name, type, bytes: async () => bytes }) as unknown as Blob;
