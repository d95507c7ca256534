import { Hono } from 'hono';
import { originOf, toAbsolute } from '../base/addresses.ts';
import type { Database } from '../base/Database.ts';

// A document names its pictures by whole addresses. Those of the world's templates are written before
// anybody knows under which address the server will be reached, so they are completed when they are read.

const FOLDER = '/files/samples';

/** Answers the document's address in its stored form. */
export function addSampleDocument(db: Database, id: string, document: object): string {
  db.insert('sample_documents', { id, json: JSON.stringify(document) });
  return `${FOLDER}/${id}`;
}

export function sampleDocumentRoutes(db: Database): Hono {
  return new Hono().get(`${FOLDER}/:id`, (c) => {
    const row = db.get<{ json: string }>('SELECT json FROM sample_documents WHERE id = :id', c.req.param());
    if (!row) return c.notFound();
    const origin = originOf(c.req.raw);
    const document = JSON.parse(row.json, (_, value) =>
      typeof value === 'string' ? toAbsolute(value, origin) : value,
    );
    return c.body(Buffer.from(JSON.stringify(document), 'utf16le'), 200, {
      'content-type': 'application/octet-stream',
    });
  });
}
