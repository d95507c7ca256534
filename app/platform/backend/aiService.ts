import { files } from '../files/files';
import { imageCache } from '../files/imageCache';
import { addresses } from './addresses';
import { formFile } from './formFile';
import { sessionToken } from './session';

type Fields = Record<string, string | number>;

async function prepareRequest(operation: string, path: string | undefined, fields: Fields) {
  const body = new FormData();
  if (path !== undefined) {
    const file = await imageCache.pathFor(path);
    const extension = /\.(\w+)$/.exec(file)?.[1] ?? 'png';
    body.append('file', formFile(await files.read(file), `photo.${extension}`, `image/${extension}`));
  }
  for (const [name, value] of Object.entries(fields)) body.append(name, String(value));
  // No content type: one set by hand would lack the form's boundary.
  const headers = { authorization: `Bearer ${await sessionToken()}` };
  return { url: `${addresses.ai}/${operation}`, init: { method: 'POST', headers, body } };
}

/** Once, and without a time limit: a sticker may take two minutes. */
async function send(operation: string, path?: string, fields: Fields = {}): Promise<Response> {
  const { url, init } = await prepareRequest(operation, path, fields);
  const response = await fetch(url, init);
  if (!response.ok) throw new Error(`HTTP error! status: ${response.status}`);
  return response;
}

const fileFromBlob = async (response: Response) =>
  files.write(new Uint8Array(await response.arrayBuffer()), 'png');

/** Resolves with the name of a new stored file. */
export const callAIApiWithFileResult = async (operation: string, path: string): Promise<string> =>
  fileFromBlob(await send(operation, path));

export const callAIApiWithJsonResult = async (
  operation: string,
  path?: string,
  fields?: Fields,
): Promise<{ image_url: string }> => (await send(operation, path, fields)).json();
