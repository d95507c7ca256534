CREATE TABLE IF NOT EXISTS players (
  season TEXT NOT NULL,
  id TEXT NOT NULL,
  globalId TEXT NOT NULL,
  ownerId TEXT REFERENCES users (id) ON DELETE CASCADE,
  fullname TEXT NOT NULL,
  name TEXT NOT NULL,
  shortname TEXT NOT NULL,
  -- In lower case and without accents.
  searchName TEXT NOT NULL,
  searchFullname TEXT NOT NULL,
  -- One of the game's designs. The card uses it again if its custom design is deleted.
  version TEXT NOT NULL,
  customDesignId TEXT REFERENCES custom_designs ON DELETE SET NULL,
  paidDesignChanges INTEGER NOT NULL DEFAULT 0,
  position TEXT NOT NULL,
  -- A JSON list of {id: position code}.
  altPositions TEXT NOT NULL,
  rating INTEGER NOT NULL,
  nation TEXT NOT NULL,
  league TEXT NOT NULL,
  club TEXT NOT NULL,
  avatar TEXT,
  thumbAvatar TEXT,
  imageWidth INTEGER,
  imageHeight INTEGER,
  -- JSON: stats, playstyles and everything else that no search filters or sorts by.
  attributes TEXT NOT NULL,
  addedOn INTEGER NOT NULL,
  -- The market's prices swing around this value. 0 for a card that cannot be traded.
  worth INTEGER NOT NULL,
  latestPsPrice INTEGER NOT NULL,
  latestPcPrice INTEGER NOT NULL,
  latestXboxPrice INTEGER NOT NULL,
  popularity INTEGER NOT NULL,
  likesCount INTEGER NOT NULL DEFAULT 0,
  commentsCount INTEGER NOT NULL DEFAULT 0,
  postsCount INTEGER NOT NULL DEFAULT 0,
  nodeRank INTEGER AS (popularity + likesCount + commentsCount + postsCount),
  PRIMARY KEY (season, id)
);
CREATE INDEX IF NOT EXISTS players_by_footballer ON players (globalId, ownerId, season, rating);
CREATE INDEX IF NOT EXISTS players_by_owner ON players (ownerId, addedOn, rating) WHERE ownerId IS NOT NULL;
CREATE INDEX IF NOT EXISTS players_by_design ON players (customDesignId) WHERE customDesignId IS NOT NULL;
CREATE INDEX IF NOT EXISTS players_by_name ON players (season, searchFullname);
CREATE INDEX IF NOT EXISTS players_by_added_on ON players (season, addedOn);
CREATE INDEX IF NOT EXISTS players_by_rating ON players (season, rating);
CREATE INDEX IF NOT EXISTS players_by_popularity ON players (season, popularity);
CREATE INDEX IF NOT EXISTS players_by_node_rank ON players (season, nodeRank);
CREATE INDEX IF NOT EXISTS players_by_ps_price ON players (season, nullif(latestPsPrice, 0));
CREATE INDEX IF NOT EXISTS players_by_pc_price ON players (season, nullif(latestPcPrice, 0));
CREATE INDEX IF NOT EXISTS players_by_xbox_price ON players (season, nullif(latestXboxPrice, 0));

-- The search index: every word of a card's names, and every ending of it. So a text inside a name is the
-- start of a row.
CREATE TABLE IF NOT EXISTS player_words (
  season TEXT NOT NULL,
  -- 0 for a complete word, 1 for an ending.
  inside INTEGER NOT NULL,
  letters TEXT NOT NULL,
  playerId TEXT NOT NULL,
  -- Copied from the card, so that the search finds the most popular ones without reading any cards.
  popularity INTEGER NOT NULL,
  PRIMARY KEY (season, inside, letters, playerId),
  FOREIGN KEY (season, playerId) REFERENCES players ON DELETE CASCADE
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS words_by_player ON player_words (playerId, season);
