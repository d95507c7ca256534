/** A file part of a form. A phone's `Blob` can't be made of bytes, but its `fetch` takes whatever gives them. */
export const formFile = (bytes: Uint8Array<ArrayBuffer>, name: string, type: string): Blob =>
  ({ name, type, bytes: async () => bytes }) as unknown as Blob;
