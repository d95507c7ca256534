CREATE TABLE IF NOT EXISTS short_links (
  code TEXT PRIMARY KEY,
  uid TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
  link TEXT NOT NULL,
  title TEXT NOT NULL,
  description TEXT NOT NULL,
  imageUrl TEXT NOT NULL,
  campaign TEXT NOT NULL
);
CREATE INDEX IF NOT EXISTS short_links_by_account ON short_links (uid);
