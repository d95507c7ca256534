import type { Context } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';

/**
 * Deletes an item of the caller. A missing item is no error: the user may have deleted it on another device,
 * and after an error it would stay on this one's screen.
 */
export function deleteOwn(
  { db, caller }: Context,
  table: 'posts' | 'squads' | 'shared_items',
  id: string,
): void {
  const item = db.get<{ authorId: string }>(`SELECT authorId FROM ${table} WHERE id = :id`, { id });
  if (item && item.authorId !== caller.id) refuse('Only the author may delete this.');
  db.run(`DELETE FROM ${table} WHERE id = :id`, { id });
}
