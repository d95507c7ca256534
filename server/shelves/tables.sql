-- What users make and hand to each other: card designs and templates. Their own tables refer to this one.
CREATE TABLE IF NOT EXISTS shelf_items (
  id TEXT PRIMARY KEY,
  shelf TEXT NOT NULL,
  authorId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  name TEXT NOT NULL,
  searchName TEXT NOT NULL,
  access TEXT NOT NULL,
  created INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS shelf_items_by_access ON shelf_items (shelf, access, created);
CREATE INDEX IF NOT EXISTS shelf_items_by_author ON shelf_items (authorId, shelf, created);

CREATE TABLE IF NOT EXISTS shelf_likes (
  itemId TEXT NOT NULL REFERENCES shelf_items ON DELETE CASCADE,
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  PRIMARY KEY (itemId, userId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS shelf_likes_by_user ON shelf_likes (userId);

CREATE TABLE IF NOT EXISTS shelf_shares (
  itemId TEXT NOT NULL REFERENCES shelf_items ON DELETE CASCADE,
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  PRIMARY KEY (itemId, userId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS shelf_shares_by_user ON shelf_shares (userId);

-- Shared with everybody, and so with whoever joins.
CREATE TABLE IF NOT EXISTS shelf_gifts (
  itemId TEXT PRIMARY KEY REFERENCES shelf_items ON DELETE CASCADE
) WITHOUT ROWID;
