-- Notifications: what other users did to the receiver. An entry is hidden once its post, comment or squad is
-- deleted.
CREATE TABLE IF NOT EXISTS activity (
  number INTEGER PRIMARY KEY,
  id TEXT NOT NULL,
  receiverId TEXT NOT NULL,
  userId TEXT NOT NULL,
  actionType TEXT NOT NULL,
  time INTEGER NOT NULL,
  text TEXT NOT NULL,
  contentUrl TEXT NOT NULL,
  postId TEXT,
  rootPostId TEXT,
  squadId TEXT,
  playerId TEXT,
  playerSeason TEXT,
  unread INTEGER NOT NULL DEFAULT 1
);
CREATE INDEX IF NOT EXISTS activity_by_receiver ON activity (receiverId);
CREATE INDEX IF NOT EXISTS activity_unread ON activity (receiverId) WHERE unread;
CREATE INDEX IF NOT EXISTS activity_by_user ON activity (userId, receiverId);
CREATE INDEX IF NOT EXISTS activity_by_post ON activity (postId) WHERE postId IS NOT NULL;
CREATE INDEX IF NOT EXISTS activity_by_squad ON activity (squadId) WHERE squadId IS NOT NULL;
