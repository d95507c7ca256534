import type { Database } from '../base/Database.ts';

/** Shares an item with all users, and with everybody who signs up later. */
export function giveToAll(db: Database, itemId: string): void {
  db.insert('shared_item_gifts', { itemId });
  db.run(
    `INSERT OR IGNORE INTO shared_item_shares (itemId, userId)
     SELECT shared_items.id, users.id FROM shared_items, users WHERE shared_items.id = :itemId AND users.id <> authorId`,
    { itemId },
  );
}

export function shareGifts(db: Database, userId: string): void {
  db.run('INSERT INTO shared_item_shares (itemId, userId) SELECT itemId, :userId FROM shared_item_gifts', {
    userId,
  });
}
