-- A user gets a row with the first game or purchase.
CREATE TABLE IF NOT EXISTS quiz_states (
  userId TEXT PRIMARY KEY REFERENCES users (id) ON DELETE CASCADE,
  entersLeft INTEGER NOT NULL,
  freezeUntil INTEGER NOT NULL,
  boostUntil INTEGER NOT NULL,
  boostRatio INTEGER NOT NULL
) WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS quiz_spent_enters (
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  spent INTEGER NOT NULL,
  restored INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (userId, spent)
) WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS quiz_records (
  id TEXT PRIMARY KEY,
  ownerId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  score REAL NOT NULL,
  created INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS quiz_records_by_score ON quiz_records (score DESC, created);
CREATE INDEX IF NOT EXISTS quiz_records_by_owner ON quiz_records (ownerId, score DESC, created);
