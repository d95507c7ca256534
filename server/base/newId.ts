import { randomBytes } from 'node:crypto';

/** The id is unique across all types, because the app's cache identifies records by id alone. */
export function newId(): string {
  return randomBytes(12).toString('hex');
}
