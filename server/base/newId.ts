import { randomBytes } from 'node:crypto';

/** Unique over all types: the app's cache tells records apart by id alone. */
export function newId(): string {
  return randomBytes(12).toString('hex');
}
