CREATE TABLE IF NOT EXISTS asset_groups (
  id TEXT PRIMARY KEY,
  name TEXT NOT NULL UNIQUE,
  imagePath TEXT NOT NULL,
  position INTEGER NOT NULL,
  hidden INTEGER NOT NULL DEFAULT 0
);

-- An asset with an author is custom. The game's own assets are listed in the order of their `number`.
CREATE TABLE IF NOT EXISTS assets (
  number INTEGER PRIMARY KEY,
  id TEXT NOT NULL UNIQUE,
  groupId TEXT NOT NULL REFERENCES asset_groups ON DELETE CASCADE,
  authorId TEXT REFERENCES users (id) ON DELETE CASCADE,
  custom INTEGER GENERATED ALWAYS AS (authorId IS NOT NULL),
  name TEXT NOT NULL,
  title TEXT NOT NULL,
  searchTitle TEXT NOT NULL,
  imagePath TEXT NOT NULL,
  thumbImagePath TEXT NOT NULL,
  width INTEGER NOT NULL,
  height INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS assets_by_group ON assets (groupId, custom);
CREATE INDEX IF NOT EXISTS assets_by_author ON assets (authorId);

CREATE TABLE IF NOT EXISTS templates (
  id TEXT PRIMARY KEY REFERENCES shared_items ON DELETE CASCADE,
  url TEXT NOT NULL,
  contentPath TEXT NOT NULL,
  width INTEGER NOT NULL,
  height INTEGER NOT NULL,
  version INTEGER,
  -- A JSON list.
  assetIds TEXT NOT NULL DEFAULT '[]'
);

CREATE TABLE IF NOT EXISTS sample_documents (
  id TEXT PRIMARY KEY,
  json TEXT NOT NULL
);
