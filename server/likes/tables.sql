CREATE TABLE IF NOT EXISTS likes (
  -- The id of a post, a comment or a squad, or the season, "_" and the id of a player.
  subject TEXT NOT NULL,
  userId TEXT NOT NULL,
  -- Whose standing it raises. Null for a card of the game, and for a like of one's own.
  receiverId TEXT,
  created INTEGER NOT NULL,
  PRIMARY KEY (subject, userId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS likes_by_user ON likes (userId, created);
-- A contest that opens counts the likes that its time has already seen: mostly none.
CREATE INDEX IF NOT EXISTS likes_by_time ON likes (created, receiverId) WHERE receiverId IS NOT NULL;
