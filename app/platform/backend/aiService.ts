import { files } from '../files/files';
import { imageCache } from '../files/imageCache';
import { pictures } from '../media/pictures';
import { formFile } from './formFile';
import type { ErrorBody } from './protocol';
import { BackendError } from './serverCall';
import { sessionToken } from './signIn/session';
import { urls } from './urls';
import { withHeartbeat } from './withHeartbeat';

type Fields = Record<string, string | number>;

/** A sticker may take two minutes, and the photo must be uploaded first. */
const RESPONSE_TIMEOUT = 300_000;

/** A photo from the camera would take long to upload and can be larger than the service accepts. */
const MAX_BYTES = 8_000_000;
/** No operation returns a larger picture. */
const MAX_SIDE = 2000;

async function filePart(path: string) {
  const file = await imageCache.pathFor(path);
  const extension = /\.(\w+)$/.exec(file)?.[1] ?? 'png';
  const bytes = await files.read(file);
  if (bytes.length <= MAX_BYTES) return formFile(bytes, `photo.${extension}`, `image/${extension}`);
  const format = extension === 'png' ? 'png' : 'jpg';
  const size = await pictures.measure(file, MAX_SIDE);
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
  return { url: `${urls.ai}/${operation}`, init: { method: 'POST', headers, body } };
}

async function errorIn(response: Response): Promise<BackendError> {
  const body: Partial<ErrorBody> = await response.json().catch(() => ({}));
  return new BackendError(body.code ?? 'unavailable', `HTTP error! status: ${response.status}`);
}

/** Has no retry: a request may take minutes, so the user decides whether to start it again. */
async function send<Result>(
  read: (response: Response) => Promise<Result>,
  operation: string,
  path?: string,
  fields: Fields = {},
): Promise<Result> {
  const { url, init } = await prepareRequest(operation, path, fields);
  return withHeartbeat(RESPONSE_TIMEOUT, async (signal) => {
    const response = await fetch(url, { ...init, signal });
    if (!response.ok) throw await errorIn(response);
    return read(response);
  });
}

/** Stores the result as a new file and resolves with its name. */
export async function callAIApiWithFileResult(operation: string, path: string): Promise<string> {
  const picture = await send((response) => response.arrayBuffer(), operation, path);
  return files.write(new Uint8Array(picture), 'png');
}

export const callAIApiWithJsonResult = (
  operation: string,
  path?: string,
  fields?: Fields,
): Promise<{ image_url: string }> => send((response) => response.json(), operation, path, fields);
