-- Packs and rewards belong to a user or to a fantasy squad, never to both.
CREATE TABLE IF NOT EXISTS packs (
  id TEXT PRIMARY KEY,
  kind TEXT NOT NULL,
  -- A card of the current season that the pack contains in addition to the random ones.
  extraPlayerId TEXT,
  userId TEXT REFERENCES users (id) ON DELETE CASCADE,
  squadId TEXT REFERENCES squads ON DELETE CASCADE,
  CHECK ((userId IS NULL) <> (squadId IS NULL))
);
CREATE INDEX IF NOT EXISTS packs_by_user ON packs (userId);
CREATE INDEX IF NOT EXISTS packs_by_squad ON packs (squadId);

CREATE TABLE IF NOT EXISTS rewards (
  id TEXT PRIMARY KEY,
  name TEXT NOT NULL,
  description TEXT NOT NULL,
  coins INTEGER NOT NULL,
  boosts INTEGER NOT NULL,
  -- A JSON list of pack kinds.
  packKinds TEXT NOT NULL,
  userId TEXT REFERENCES users (id) ON DELETE CASCADE,
  squadId TEXT REFERENCES squads ON DELETE CASCADE,
  CHECK ((userId IS NULL) <> (squadId IS NULL))
);
CREATE INDEX IF NOT EXISTS rewards_by_user ON rewards (userId);
CREATE INDEX IF NOT EXISTS rewards_by_squad ON rewards (squadId);
