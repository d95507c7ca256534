import type { Database } from '../base/Database.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { UserRow } from './users.ts';

/** The index `user_names` contains trigrams, so it can't find shorter texts. */
const TRIGRAM_LENGTH = 3;

/** Longer than any name. Searching the index for a very long text would take seconds. */
const MAX_TEXT_LENGTH = 100;

const bestFirst = `
  ORDER BY username = :text COLLATE NOCASE DESC,
           substr(username, 1, length(:text)) = :text COLLATE NOCASE DESC,
           likesCount DESC, number
  LIMIT :limit OFFSET :offset`;

const quoted = (text: string) => `"${text.replaceAll('"', '""')}"`;

function searchUsers(db: Database, typed: string, paging: PageArgs): UserRow[] {
  const text = typed
    .slice(0, MAX_TEXT_LENGTH)
    .replaceAll(/\p{Cc}/gu, '')
    .trim()
    .replace(/^@(?=.)/, '');
  const letters = [...text];
  const values = { text, ...page(paging) };
  if (letters.length === 0) {
    return db.all('SELECT * FROM users ORDER BY likesCount DESC, number LIMIT :limit OFFSET :offset', values);
  }
  if (letters.length < TRIGRAM_LENGTH) {
    return db.all(
      `SELECT * FROM users
       WHERE username COLLATE NOCASE BETWEEN :text AND :text || char(0x10ffff) ${bestFirst}`,
      values,
    );
  }

  const query = quoted(text);
  if (db.get('SELECT 1 FROM user_names(:query)', { query })) {
    const containing = `SELECT * FROM users WHERE number IN (SELECT rowid FROM user_names(:query)) ${bestFirst}`;
    return db.all(containing, { ...values, query });
  }
  return db.all(
    `SELECT users.* FROM (
       SELECT user_names.rowid AS number, count(*) AS shared
       FROM json_each(:trigrams) trigram JOIN user_names ON user_names MATCH trigram.value
       GROUP BY 1 HAVING shared * 3 >= json_array_length(:trigrams)
     ) JOIN users USING (number)
     ORDER BY shared DESC, likesCount DESC, number LIMIT :limit OFFSET :offset`,
    { ...values, trigrams: JSON.stringify(trigramsOf(letters).map(quoted)) },
  );
}

/**
 * A typing error changes only the trigrams that contain it. For a match, a third of all trigrams must be
 * equal.
 */
function trigramsOf(letters: string[]): string[] {
  return letters
    .slice(TRIGRAM_LENGTH - 1, 30)
    .map((_, start) => letters.slice(start, start + TRIGRAM_LENGTH).join(''));
}

export const userSearchResolvers = {
  Query: {
    userFuseSearch: (_root, args: PageArgs & { text: string }, { db }) => searchUsers(db, args.text, args),
  },
} satisfies Resolvers;
