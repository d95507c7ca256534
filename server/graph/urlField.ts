import { toAbsolute, toStored } from '../base/urls.ts';
import type { Context } from './Context.ts';
import { refuse, refuseIfLonger } from './errors.ts';

const MAX_URL_LENGTH = 2000;

/** Returns the resolver of a field whose column holds a stored URL. */
export function urlField<Column extends string>(column: Column) {
  return (row: Record<Column, string | null>, _args: unknown, { origin }: Context) =>
    toAbsolute(row[column], origin);
}

/**
 * Checks the URL of a picture that a client sent, since other users' apps will open it. Returns its stored
 * form.
 */
export function toStoredUrl<Url extends string | null | undefined>(url: Url, { origin }: Context) {
  refuseIfLonger(url, MAX_URL_LENGTH);
  if (url && !/^(https?:\/\/|\/(files|pictures)\/)/.test(url)) refuse('This is not a web address.');
  return toStored(url, origin);
}
