import { toAbsolute } from '../base/addresses.ts';
import type { Context } from './Context.ts';

/** Answers a column that holds a stored address. */
export function addressField<Column extends string>(column: Column) {
  return (row: Record<Column, string | null>, _args: unknown, { origin }: Context) =>
    toAbsolute(row[column], origin);
}
