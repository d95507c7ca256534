/*
 * Keeps sample documents as JSON text in the database and serves them under the paths that
 * addSampleDocument returns.
 */
import { Hono } from 'hono';

import type { Database } from '../base/Database.ts';
import { originOf } from '../base/urls.ts';
import { documentResponse } from '../files/templateDocuments.ts';

const FOLDER = '/files/samples';

/** Returns the document's URL in its stored form. */
export function addSampleDocument(db: Database, id: string, document: object): string {
  db.insert('sample_documents', { id, json: JSON.stringify(document) });
  return `${FOLDER}/${id}`;
}

export function sampleDocumentRoutes(db: Database): Hono {
  return new Hono().get(`${FOLDER}/:id`, (c) => {
    const row = db.get<{ json: string }>('SELECT json FROM sample_documents WHERE id = :id', c.req.param());
    if (!row) return c.notFound();
    // The text is encoded as UTF-16LE, two bytes for each plain character, so {} is handed on as 4
    // bytes.
    return documentResponse([Buffer.from(row.json, 'utf16le')], originOf(c.req.raw));
  });
}
