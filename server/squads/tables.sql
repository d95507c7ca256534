CREATE TABLE IF NOT EXISTS squads (
  id TEXT PRIMARY KEY,
  authorId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  name TEXT NOT NULL,
  -- In lower case and without accents.
  searchName TEXT NOT NULL,
  formation TEXT NOT NULL,
  newChemistry INTEGER NOT NULL,
  managerNation TEXT NOT NULL,
  managerLeague TEXT NOT NULL,
  rating INTEGER NOT NULL,
  chemistry INTEGER NOT NULL,
  psPrice INTEGER NOT NULL DEFAULT 0,
  pcPrice INTEGER NOT NULL DEFAULT 0,
  xboxPrice INTEGER NOT NULL DEFAULT 0,
  created INTEGER NOT NULL,
  updated INTEGER NOT NULL,
  copiesCount INTEGER NOT NULL DEFAULT 0,
  likesCount INTEGER NOT NULL DEFAULT 0,
  commentsCount INTEGER NOT NULL DEFAULT 0,
  -- The next five columns are null for a regular squad.
  platform TEXT,
  coinsLeft INTEGER,
  boostsLeft INTEGER,
  currentPrice INTEGER,
  currentRank INTEGER,
  fantasy INTEGER AS (platform IS NOT NULL)
);
CREATE INDEX IF NOT EXISTS squads_by_author ON squads (authorId, fantasy, updated);
CREATE INDEX IF NOT EXISTS squads_by_age ON squads (fantasy, created);
CREATE INDEX IF NOT EXISTS squads_by_rank ON squads (fantasy, currentRank);

CREATE TABLE IF NOT EXISTS squad_cards (
  id TEXT PRIMARY KEY,
  squadId TEXT NOT NULL REFERENCES squads ON DELETE CASCADE,
  season TEXT NOT NULL,
  playerId TEXT NOT NULL,
  position TEXT NOT NULL,
  squadPosition TEXT NOT NULL,
  chemistryStyle TEXT NOT NULL,
  loyalty INTEGER NOT NULL,
  wlReward INTEGER NOT NULL,
  tradable INTEGER NOT NULL,
  firstOwner INTEGER NOT NULL,
  purchasePrice INTEGER,
  FOREIGN KEY (season, playerId) REFERENCES players ON DELETE CASCADE
);
CREATE INDEX IF NOT EXISTS squad_cards_by_squad ON squad_cards (squadId);
CREATE INDEX IF NOT EXISTS squad_cards_by_player ON squad_cards (season, playerId);

-- One row: the day of the stored prices and fantasy ranks, counted since 1970.
CREATE TABLE IF NOT EXISTS market_day (id INTEGER PRIMARY KEY CHECK (id = 1), day INTEGER NOT NULL);

-- The weeks whose rewards were given. The first row is the week before the server's first day, which had no
-- squads.
CREATE TABLE IF NOT EXISTS rewarded_weeks (week INTEGER PRIMARY KEY);
