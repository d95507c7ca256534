CREATE TABLE IF NOT EXISTS accounts (
  id TEXT PRIMARY KEY,
  email TEXT UNIQUE,
  emailVerified INTEGER NOT NULL DEFAULT 0,
  passwordHash TEXT,
  -- The email address of the provider's account that can sign in, such as "robin@google.example".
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

-- The codes in the links of verification and reset emails. Each is valid only for the address to which it was
-- sent.
CREATE TABLE IF NOT EXISTS mail_codes (
  hash TEXT PRIMARY KEY,
  purpose TEXT NOT NULL,
  uid TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
  email TEXT NOT NULL,
  expires INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS mail_codes_by_account ON mail_codes (uid);

-- Results of mutations by idempotency key. If a response is lost and the app retries, it gets the stored
-- result.
CREATE TABLE IF NOT EXISTS idempotency_keys (
  uid TEXT NOT NULL,
  key TEXT NOT NULL,
  name TEXT NOT NULL,
  -- JSON.
  answer TEXT NOT NULL,
  created INTEGER NOT NULL,
  PRIMARY KEY (uid, key, name)
);
CREATE INDEX IF NOT EXISTS idempotency_keys_by_time ON idempotency_keys (created);
