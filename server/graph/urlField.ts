import { toAbsolute, toStored } from '../base/urls.ts';
import type { Context } from './Context.ts';
import { refuse, refuseIfLonger } from './errors.ts';

const MAX_URL_LENGTH = 2000;

/** Answers a column that holds a stored address. */
export function urlField<Column extends string>(column: Column) {
  return (row: Record<Column, string | null>, _args: unknown, { origin }: Context) =>
    toAbsolute(row[column], origin);
}

/** A picture's address that a caller sent, in its stored form. Other people's apps will open it. */
export function toStoredUrl<Address extends string | null | undefined>(
  address: Address,
  { origin }: Context,
) {
  refuseIfLonger(address, MAX_URL_LENGTH);
  if (address && !/^(https?:\/\/|\/(files|pictures)\/)/.test(address)) refuse('This is not a web address.');
  return toStored(address, origin);
}
