import type { Context } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';

/**
 * Deletes what the caller has made. What is gone already is as he wanted it: another device of his may have been first,
 * and a refusal would leave it on this one's screen for good.
 */
export function deleteOwn(
  { db, caller }: Context,
  table: 'posts' | 'squads' | 'shared_items',
  id: string,
): void {
  const held = db.get<{ authorId: string }>(`SELECT authorId FROM ${table} WHERE id = :id`, { id });
  if (held && held.authorId !== caller.id) refuse('Only the author may delete this.');
  db.run(`DELETE FROM ${table} WHERE id = :id`, { id });
}
