import { readFile, stat } from 'node:fs/promises';
import { join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { Hono } from 'hono';
import { COMPRESSIBLE_CONTENT_TYPE_REGEX } from 'hono/utils/compress';
import { getMimeType } from 'hono/utils/mime';

/** The bundler puts a hash of the content into the name: under that name the file never changes. */
const HASHED_NAME = /[.-][0-9a-f]{32}[.@]/;

/** The better one first. Browsers offer it only to https addresses and to localhost. */
const encoders = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};

type Encoding = keyof typeof encoders;

/** A person has gone to this address; it is not a script that asks. */
export function isVisit(request: Request): boolean {
  return request.headers.get('accept')?.includes('text/html') ?? false;
}

export function webAppRoutes(webFolder: string): Hono {
  const root = resolve(webFolder);
  // The drawing engine alone takes half a second to compress, so each file is compressed once.
  const compressed = new Map<string, { version: string; bytes: Promise<Buffer<ArrayBuffer>> }>();

  function compressedBytes(path: string, version: string, encoding: Encoding) {
    const key = `${encoding} ${path}`;
    if (compressed.get(key)?.version !== version) {
      compressed.set(key, { version, bytes: readFile(path).then(encoders[encoding]) });
    }
    return compressed.get(key)!.bytes;
  }

  return new Hono().get('*', async (c) => {
    // Only a visit falls back to the app. A missing script or picture that came as HTML would fail in riddles.
    const wantsApp = c.req.path === '/' || isVisit(c.req.raw);
    const file =
      (await findFile(root, c.req.path)) ?? (wantsApp ? await findFile(root, 'index.html') : undefined);
    if (!file) return c.notFound();

    const type = getMimeType(file.path) ?? 'application/octet-stream';
    c.header('content-type', type);
    c.header('etag', file.version);
    c.header('vary', 'accept-encoding');
    c.header(
      'cache-control',
      HASHED_NAME.test(file.path.slice(root.length)) ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    if (c.req.header('if-none-match') === file.version) return c.body(null, 304);
    const accepted = c.req.header('accept-encoding') ?? '';
    const encoding = (Object.keys(encoders) as Encoding[]).find((name) => accepted.includes(name));
    if (encoding && COMPRESSIBLE_CONTENT_TYPE_REGEX.test(type)) {
      return c.body(await compressedBytes(file.path, file.version, encoding), 200, {
        'content-encoding': encoding,
      });
    }
    return c.body(await readFile(file.path));
  });
}

async function findFile(root: string, name: string) {
  const path = join(root, name);
  const facts = path.startsWith(root + sep) ? await stat(path).catch(() => undefined) : undefined;
  return facts?.isFile() ? { path, version: `W/"${facts.size}-${facts.mtimeMs}"` } : undefined;
}
