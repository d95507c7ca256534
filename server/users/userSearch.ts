import type { Database } from '../base/Database.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { UserRow } from './users.ts';

/** The name index knows nothing shorter. */
const PIECE_LENGTH = 3;

/** Longer than any name. The index would work for seconds on a text of any length. */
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
  if (letters.length < PIECE_LENGTH) {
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
       FROM json_each(:pieces) piece JOIN user_names ON user_names MATCH piece.value
       GROUP BY 1 HAVING shared * 3 >= json_array_length(:pieces)
     ) JOIN users USING (number)
     ORDER BY shared DESC, likesCount DESC, number LIMIT :limit OFFSET :offset`,
    { ...values, pieces: JSON.stringify(piecesOf(letters).map(quoted)) },
  );
}

/** A typing error spoils only the pieces it is in; a third of them must be left. */
function piecesOf(letters: string[]): string[] {
  return letters
    .slice(PIECE_LENGTH - 1, 30)
    .map((_, start) => letters.slice(start, start + PIECE_LENGTH).join(''));
}

export const userSearchResolvers = {
  Query: {
    userFuseSearch: (_root, args: PageArgs & { text: string }, { db }) => searchUsers(db, args.text, args),
  },
} satisfies Resolvers;
