CREATE TABLE IF NOT EXISTS likes (
  -- The id of a post, comment or squad, or "<season>_<id>" for a player.
  subject TEXT NOT NULL,
  userId TEXT NOT NULL,
  -- The user who gets the like in the standings. Null for a card of the game, and if users like their own
  -- content.
  receiverId TEXT,
  created INTEGER NOT NULL,
  PRIMARY KEY (subject, userId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS likes_by_user ON likes (userId, created);
-- For a new contest, which counts the likes that were given since its start.
CREATE INDEX IF NOT EXISTS likes_by_time ON likes (created, receiverId) WHERE receiverId IS NOT NULL;
