CREATE TABLE IF NOT EXISTS users (
  id TEXT PRIMARY KEY,
  -- Counts up. It is the user's rowid in `user_names`, and decides ties in the standings.
  number INTEGER NOT NULL UNIQUE,
  username TEXT NOT NULL UNIQUE,
  name TEXT NOT NULL DEFAULT '',
  bio TEXT NOT NULL DEFAULT '',
  avatarPath TEXT NOT NULL DEFAULT '',
  backgroundPath TEXT NOT NULL DEFAULT '',
  xboxNickname TEXT NOT NULL DEFAULT '',
  psNickname TEXT NOT NULL DEFAULT '',
  pcNickname TEXT NOT NULL DEFAULT '',
  platform TEXT NOT NULL DEFAULT '',
  nation TEXT,
  club TEXT,
  coins INTEGER NOT NULL DEFAULT 500 CHECK (coins >= 0),
  emailVerified INTEGER NOT NULL DEFAULT 0,
  created INTEGER NOT NULL,
  registered INTEGER,
  followersCount INTEGER NOT NULL DEFAULT 0,
  followingCount INTEGER NOT NULL DEFAULT 0,
  -- Likes received from others, on posts, comments, squads and cards.
  likesCount INTEGER NOT NULL DEFAULT 0,
  inAppRank INTEGER NOT NULL DEFAULT 113
);
CREATE INDEX IF NOT EXISTS users_by_name ON users (username COLLATE NOCASE);
CREATE INDEX IF NOT EXISTS users_by_likes ON users (likesCount DESC, number);
CREATE INDEX IF NOT EXISTS users_by_nation ON users (nation, likesCount DESC, number);
CREATE INDEX IF NOT EXISTS users_by_club ON users (club, likesCount DESC, number);

-- The ids of deleted users, chats, posts, squads and cards to which likes, comments, notifications and so on
-- still refer. These can be thousands of rows, so they have no foreign key: deleting them all at once would
-- block the server.
CREATE TABLE IF NOT EXISTS deletion_queue (id TEXT PRIMARY KEY);

CREATE VIRTUAL TABLE IF NOT EXISTS user_names USING fts5 (
  username, name, content = '', contentless_delete = 1, tokenize = 'trigram remove_diacritics 1'
);

CREATE TABLE IF NOT EXISTS follows (
  followerId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  followedId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  PRIMARY KEY (followerId, followedId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS follows_by_followed ON follows (followedId);

CREATE TABLE IF NOT EXISTS blocks (
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  blockedId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  created INTEGER NOT NULL,
  PRIMARY KEY (userId, blockedId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS blocks_by_time ON blocks (userId, created);
CREATE INDEX IF NOT EXISTS blocks_by_blocked ON blocks (blockedId);

-- The subject is the id of a user, post, comment or message.
CREATE TABLE IF NOT EXISTS reports (
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  subject TEXT NOT NULL,
  reason TEXT NOT NULL,
  details TEXT,
  created INTEGER NOT NULL,
  PRIMARY KEY (userId, subject)
) WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS user_devices (
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  deviceId TEXT NOT NULL,
  appVersion TEXT NOT NULL,
  seen INTEGER NOT NULL,
  PRIMARY KEY (userId, deviceId)
) WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS feedback (
  id TEXT PRIMARY KEY,
  userId TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE,
  overall INTEGER,
  performance INTEGER,
  content INTEGER,
  stability INTEGER,
  functionality INTEGER,
  suggestion TEXT,
  version TEXT,
  created INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS feedback_by_user ON feedback (userId);
