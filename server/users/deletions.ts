import type { Database } from '../base/Database.ts';
import type { Job } from '../base/JobRunner.ts';

/** The number of rows that one statement deletes. */
const BATCH = 10;

/**
 * Latest first: a deleted user's posts are added to the queue too, and a long queue slows down every count.
 */
const NEXT_IDS = 'SELECT id AS deletedId FROM deletion_queue ORDER BY rowid DESC LIMIT 50';

const someRows = (table: string, key: string, reference: string) => `
  DELETE FROM ${table} WHERE (${key}) IN (
    SELECT ${key} FROM (${NEXT_IDS}) CROSS JOIN ${table} ON ${reference} = deletedId LIMIT ${BATCH})`;

/** Deletes the rows that refer to deleted users, chats, posts, squads and cards without a foreign key. */
const references = [
  ...['receiverId', 'userId', 'postId', 'squadId'].map((column) => someRows('activity', 'number', column)),
  ...['subject', 'userId'].map((column) => someRows('likes', 'subject, userId', column)),
  ...['postId', 'userId'].map((column) => someRows('impressions', 'userId, postId', column)),
  someRows('idempotency_keys', 'uid, key, name', 'uid'),
  ...['authorId', 'conversationId', 'topic', 'parentId'].map((column) => someRows('posts', 'number', column)),
];

/**
 * The background job that deletes the rows of deleted users, posts and so on, which can be thousands. They
 * are hidden at once by `notDeleted`.
 */
export const deletions = (db: Database): Job => ({
  isDue: () => db.get('SELECT 1 FROM deletion_queue') !== undefined,
  *work() {
    while (
      references.some((rows) => db.run(rows) > 0) ||
      db.run(`DELETE FROM deletion_queue WHERE id IN (${NEXT_IDS})`) > 0
    )
      yield;
  },
});
