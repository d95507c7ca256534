/*
 * Gives the user a gold pack, then passes the same user to shareGifts.
 */
import type { Database } from '../base/Database.ts';
import { shareGifts } from '../shelves/gifts.ts';
import { grantPack } from './packs.ts';

export function welcomeUser(db: Database, userId: string): void {
  grantPack(db, { userId }, 'gold');
  shareGifts(db, userId);
}
