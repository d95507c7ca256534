-- The files are on the disk under their `id`, so no name that a user chose is ever a file name.
CREATE TABLE IF NOT EXISTS files (
  address TEXT PRIMARY KEY,
  id TEXT NOT NULL,
  ownerId TEXT,
  type TEXT NOT NULL,
  size INTEGER NOT NULL,
  width INTEGER,
  height INTEGER,
  created INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS files_by_owner ON files (ownerId);
