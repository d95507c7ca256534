CREATE TABLE IF NOT EXISTS mails (
  id TEXT PRIMARY KEY,
  uid TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
  sender TEXT NOT NULL,
  receiver TEXT NOT NULL,
  subject TEXT NOT NULL,
  text TEXT NOT NULL,
  language TEXT NOT NULL,
  linkLabel TEXT,
  linkPath TEXT,
  created INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS mails_by_account ON mails (uid);
