-- A contest counts the likes that users receive during its time. It is one of the recurring periods, or an
-- event.
CREATE TABLE IF NOT EXISTS contests (
  id TEXT PRIMARY KEY CHECK (id NOT GLOB '*[^A-Za-z0-9_]*'),
  -- The title of an event, or null for a period.
  text TEXT,
  starts INTEGER NOT NULL,
  ends INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS standings (
  userId TEXT NOT NULL REFERENCES users ON DELETE CASCADE,
  contestId TEXT NOT NULL REFERENCES contests ON DELETE CASCADE,
  score INTEGER NOT NULL,
  PRIMARY KEY (userId, contestId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS standings_by_score ON standings (contestId, score DESC, userId);

CREATE TABLE IF NOT EXISTS standings_upkeep (
  onlyRow INTEGER PRIMARY KEY CHECK (onlyRow = 1),
  minute INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS achievements (
  id TEXT PRIMARY KEY,
  userId TEXT NOT NULL REFERENCES users ON DELETE CASCADE,
  type TEXT NOT NULL,
  description TEXT NOT NULL,
  division INTEGER,
  rank INTEGER,
  image TEXT NOT NULL,
  created INTEGER NOT NULL,
  -- The badge is shown at the user's avatar until this time.
  wornUntil INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS achievements_by_time ON achievements (userId, created);
CREATE INDEX IF NOT EXISTS achievements_worn ON achievements (userId, wornUntil);
