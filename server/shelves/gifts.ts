import type { Database } from '../base/Database.ts';

/** Shares an item with all who are there, and with all who will join. */
export function giveToAll(db: Database, itemId: string): void {
  db.insert('shelf_gifts', { itemId });
  db.run(
    `INSERT OR IGNORE INTO shelf_shares (itemId, userId)
     SELECT shelf_items.id, users.id FROM shelf_items, users WHERE shelf_items.id = :itemId AND users.id <> authorId`,
    { itemId },
  );
}

export function shareGifts(db: Database, userId: string): void {
  db.run('INSERT INTO shelf_shares (itemId, userId) SELECT itemId, :userId FROM shelf_gifts', { userId });
}
