-- Items that users create and share: card designs and templates. The tables of both refer to this one.
CREATE TABLE IF NOT EXISTS shared_items (
  id TEXT PRIMARY KEY,
  kind TEXT NOT NULL,
  authorId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  name TEXT NOT NULL,
  searchName TEXT NOT NULL,
  access TEXT NOT NULL,
  created INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS shared_items_by_access ON shared_items (kind, access, created);
CREATE INDEX IF NOT EXISTS shared_items_by_author ON shared_items (authorId, kind, created);

CREATE TABLE IF NOT EXISTS shared_item_likes (
  itemId TEXT NOT NULL REFERENCES shared_items ON DELETE CASCADE,
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  PRIMARY KEY (itemId, userId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS shared_item_likes_by_user ON shared_item_likes (userId);

CREATE TABLE IF NOT EXISTS shared_item_shares (
  itemId TEXT NOT NULL REFERENCES shared_items ON DELETE CASCADE,
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  PRIMARY KEY (itemId, userId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS shared_item_shares_by_user ON shared_item_shares (userId);

-- Items that are shared with everybody, also with users who sign up later.
CREATE TABLE IF NOT EXISTS shared_item_gifts (
  itemId TEXT PRIMARY KEY REFERENCES shared_items ON DELETE CASCADE
) WITHOUT ROWID;
