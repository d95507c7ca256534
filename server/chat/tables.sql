-- The messages are stored in `posts`.
CREATE TABLE IF NOT EXISTS conversations (
  id TEXT PRIMARY KEY,
  -- The members' ids as a sorted JSON list. It is unique, so the same people have only one chat.
  memberIds TEXT NOT NULL UNIQUE
);

CREATE TABLE IF NOT EXISTS conversation_members (
  conversationId TEXT NOT NULL REFERENCES conversations ON DELETE CASCADE,
  userId TEXT NOT NULL REFERENCES users ON DELETE CASCADE,
  unreadCount INTEGER NOT NULL DEFAULT 0,
  lastMessageTimestamp INTEGER NOT NULL DEFAULT 0,
  lastMessageNumber INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (conversationId, userId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS conversations_by_time
  ON conversation_members (userId, lastMessageNumber);
