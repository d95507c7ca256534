import { randomInt } from 'node:crypto';

import type { LinkRequest } from '../../app/platform/backend/protocol.ts';
import type { Database } from '../base/Database.ts';

// The list lacks characters that people mix up, such as "l" and "1".
const CHARACTERS = 'abcdefghijkmnpqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const MIN_CODE_LENGTH = 4;

/** Returns the link's code. It gets longer only when the short codes run out. */
export function addShortLink(db: Database, uid: string, request: LinkRequest): string {
  for (let length = MIN_CODE_LENGTH; ; length++) {
    const code = Array.from({ length }, () => CHARACTERS[randomInt(CHARACTERS.length)]).join('');
    const added = db.run(
      `INSERT OR IGNORE INTO short_links (code, uid, link, title, description, imageUrl, campaign)
       VALUES (:code, :uid, :link, :title, :description, :imageUrl, :campaign)`,
      { code, uid, ...request },
    );
    if (added) return code;
  }
}

export function findShortLink(db: Database, code: string): LinkRequest | undefined {
  return db.get('SELECT * FROM short_links WHERE code = :code', { code });
}
