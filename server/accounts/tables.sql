CREATE TABLE IF NOT EXISTS accounts (
  id TEXT PRIMARY KEY,
  email TEXT UNIQUE,
  emailVerified INTEGER NOT NULL DEFAULT 0,
  passwordHash TEXT,
  -- The address of the provider's account that opens this one, as "robin@google.example".
  identity TEXT UNIQUE,
  created INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS sessions (
  id TEXT PRIMARY KEY,
  uid TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
  refreshHash TEXT NOT NULL UNIQUE,
  signedIn INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS sessions_by_account ON sessions (uid);

-- The links in verification and reset mails. Each counts only for the address it went to.
CREATE TABLE IF NOT EXISTS mail_codes (
  hash TEXT PRIMARY KEY,
  purpose TEXT NOT NULL,
  uid TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
  email TEXT NOT NULL,
  expires INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS mail_codes_by_account ON mail_codes (uid);

-- By the key of the request that made a change, for when its answer is lost and the app asks again.
CREATE TABLE IF NOT EXISTS idempotency_keys (
  uid TEXT NOT NULL,
  key TEXT NOT NULL,
  name TEXT NOT NULL,
  -- JSON.
  answer TEXT NOT NULL,
  created INTEGER NOT NULL,
  PRIMARY KEY (uid, key, name)
);
CREATE INDEX IF NOT EXISTS kept_answers_by_time ON idempotency_keys (created);
