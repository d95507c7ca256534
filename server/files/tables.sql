-- The bytes lie in the files folder under `id`, so no name that a user chose ever reaches the disk.
CREATE TABLE IF NOT EXISTS files (
  bucket TEXT NOT NULL,
  path TEXT NOT NULL,
  id TEXT NOT NULL,
  ownerId TEXT,
  type TEXT NOT NULL,
  size INTEGER NOT NULL,
  created INTEGER NOT NULL,
  PRIMARY KEY (bucket, path)
);
CREATE INDEX IF NOT EXISTS files_by_owner ON files (ownerId);
