import { files } from '../files/files';
import { imageCache } from '../files/imageCache';
import { fitInside } from '../media/cropGeometry';
import { pictures } from '../media/pictures';
import { addresses } from './addresses';
import { formFile } from './formFile';
import { sessionToken } from './session';

type Fields = Record<string, string | number>;

/** A camera's photo would take long to send, and can be more than the service accepts. */
const MOST_BYTES = 8_000_000;
/** No operation answers with more. */
const LARGEST = { width: 2000, height: 2000 };

async function filePart(path: string) {
  const file = await imageCache.pathFor(path);
  const extension = /\.(\w+)$/.exec(file)?.[1] ?? 'png';
  const bytes = await files.read(file);
  if (bytes.length <= MOST_BYTES) return formFile(bytes, `photo.${extension}`, `image/${extension}`);
  const format = extension === 'png' ? 'png' : 'jpg';
  const size = fitInside(await pictures.measure(file), LARGEST);
  const copy = await pictures.redraw(file, { size, format, quality: 0.95 });
  const smaller = await files.read(copy.path).finally(() => files.remove(copy.path));
  return formFile(smaller, `photo.${format}`, `image/${format}`);
}

async function prepareRequest(operation: string, path: string | undefined, fields: Fields) {
  const body = new FormData();
  if (path !== undefined) body.append('file', await filePart(path));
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
