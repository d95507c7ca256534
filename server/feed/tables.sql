-- Posts, comments and chat messages: the app treats all three as posts. They are sorted by `number`, not by
-- time, because the server's clock can be wrong for a while.
CREATE TABLE IF NOT EXISTS posts (
  number INTEGER PRIMARY KEY,
  id TEXT NOT NULL UNIQUE,
  kind TEXT NOT NULL CHECK (kind IN ('post', 'comment', 'message')),
  authorId TEXT NOT NULL,
  text TEXT NOT NULL,
  created INTEGER NOT NULL,
  -- Set for a message and the comments on it. Only the members of the chat may read them.
  conversationId TEXT,
  -- Only for a comment: the key of the post, squad or player to which its thread belongs.
  topic TEXT,
  -- Only for a comment: the post or comment that it replies to. Null for a direct comment on a squad or a
  -- player.
  parentId TEXT,
  -- JSON: contentType, url, thumbUrl, width, height, carousel, and the ids of the shared squad, player or
  -- post.
  content TEXT,
  achievement TEXT,
  likesCount INTEGER NOT NULL DEFAULT 0,
  commentsCount INTEGER NOT NULL DEFAULT 0
);
CREATE INDEX IF NOT EXISTS posts_by_author ON posts (authorId, kind);
CREATE INDEX IF NOT EXISTS posts_by_time ON posts (created) WHERE kind = 'post';
CREATE INDEX IF NOT EXISTS posts_by_heat
  ON posts (created + 3600000 * ln(1 + likesCount + 2 * commentsCount)) WHERE kind = 'post';
CREATE INDEX IF NOT EXISTS messages_by_conversation ON posts (conversationId, kind)
  WHERE conversationId IS NOT NULL;
CREATE INDEX IF NOT EXISTS comments_by_thread ON posts (coalesce(parentId, topic)) WHERE topic IS NOT NULL;
CREATE INDEX IF NOT EXISTS comments_by_topic ON posts (topic, authorId) WHERE topic IS NOT NULL;
CREATE INDEX IF NOT EXISTS comments_by_parent ON posts (parentId) WHERE parentId IS NOT NULL;

-- The template and the assets that the editor used for a post.
CREATE TABLE IF NOT EXISTS post_sources (
  postId TEXT PRIMARY KEY REFERENCES posts (id) ON DELETE CASCADE,
  appVersion TEXT,
  templateId TEXT,
  assetIds TEXT NOT NULL
) WITHOUT ROWID;

-- The cards that a post tags or shares. `likesCount` is copied from the post, to sort a card's best posts by
-- index.
CREATE TABLE IF NOT EXISTS post_players (
  postId TEXT NOT NULL REFERENCES posts (id) ON DELETE CASCADE,
  season TEXT NOT NULL,
  playerId TEXT NOT NULL,
  tagged INTEGER NOT NULL,
  position INTEGER NOT NULL,
  likesCount INTEGER NOT NULL DEFAULT 0,
  UNIQUE (postId, season, playerId),
  FOREIGN KEY (season, playerId) REFERENCES players ON DELETE CASCADE
);
CREATE INDEX IF NOT EXISTS player_posts ON post_players (season, playerId);
CREATE INDEX IF NOT EXISTS player_posts_by_likes ON post_players (season, playerId, likesCount);

CREATE TABLE IF NOT EXISTS tags (
  -- Always in lower case.
  text TEXT PRIMARY KEY,
  count INTEGER NOT NULL DEFAULT 0,
  -- Above 0 for a tag that is promoted.
  "order" INTEGER NOT NULL DEFAULT 0
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS tags_by_weight ON tags ("order" DESC, count DESC, text);

CREATE TABLE IF NOT EXISTS post_tags (
  postId TEXT NOT NULL REFERENCES posts (id) ON DELETE CASCADE,
  tag TEXT NOT NULL,
  -- 0 for a comment: a tag's count must match its feed, which shows only posts.
  listed INTEGER NOT NULL,
  UNIQUE (postId, tag)
);
CREATE INDEX IF NOT EXISTS tagged_posts ON post_tags (tag) WHERE listed;

CREATE TABLE IF NOT EXISTS impressions (
  userId TEXT NOT NULL,
  postId TEXT NOT NULL,
  spentTime INTEGER NOT NULL,
  PRIMARY KEY (userId, postId)
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS impressions_by_post ON impressions (postId);

-- The posts that a user got since they last requested the first page of recommendations, as a JSON list of
-- ids.
CREATE TABLE IF NOT EXISTS recommendations (
  userId TEXT PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  postIds TEXT NOT NULL
);
