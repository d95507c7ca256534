-- Triggers update the counts, so that they are also right after an account was deleted with its rows.

CREATE TRIGGER IF NOT EXISTS commented AFTER INSERT ON posts WHEN new.topic IS NOT NULL BEGIN
  UPDATE posts SET commentsCount = commentsCount + 1 WHERE id IN (new.topic, new.parentId);
  UPDATE squads SET commentsCount = commentsCount + 1 WHERE id = new.topic;
  UPDATE players SET commentsCount = commentsCount + 1 WHERE season || '_' || id = new.topic;
END;

CREATE TRIGGER IF NOT EXISTS uncommented AFTER DELETE ON posts WHEN old.topic IS NOT NULL BEGIN
  UPDATE posts SET commentsCount = commentsCount - 1 WHERE id IN (old.topic, old.parentId);
  UPDATE squads SET commentsCount = commentsCount - 1 WHERE id = old.topic;
  UPDATE players SET commentsCount = commentsCount - 1 WHERE season || '_' || id = old.topic;
END;

CREATE TRIGGER IF NOT EXISTS post_deleted AFTER DELETE ON posts BEGIN
  INSERT OR IGNORE INTO deletion_queue VALUES (old.id);
END;

CREATE TRIGGER IF NOT EXISTS squad_deleted AFTER DELETE ON squads BEGIN
  INSERT OR IGNORE INTO deletion_queue VALUES (old.id);
END;

CREATE TRIGGER IF NOT EXISTS player_deleted AFTER DELETE ON players BEGIN
  INSERT OR IGNORE INTO deletion_queue VALUES (old.season || '_' || old.id);
END;

CREATE TRIGGER IF NOT EXISTS player_posted AFTER INSERT ON post_players BEGIN
  UPDATE players SET postsCount = postsCount + 1 WHERE season = new.season AND id = new.playerId;
END;

CREATE TRIGGER IF NOT EXISTS player_unposted AFTER DELETE ON post_players BEGIN
  UPDATE players SET postsCount = postsCount - 1 WHERE season = old.season AND id = old.playerId;
END;

-- Deletes a user's tags at once and not with the posts in the background: the search shows each tag's number
-- of posts.
CREATE TRIGGER IF NOT EXISTS user_takes_tags AFTER DELETE ON users BEGIN
  DELETE FROM post_tags WHERE postId IN (SELECT id FROM posts WHERE authorId = old.id AND kind = 'post');
END;

CREATE TRIGGER IF NOT EXISTS player_post_liked AFTER UPDATE OF likesCount ON posts BEGIN
  UPDATE post_players SET likesCount = new.likesCount WHERE postId = new.id;
END;

CREATE TRIGGER IF NOT EXISTS tagged AFTER INSERT ON post_tags WHEN new.listed BEGIN
  INSERT INTO tags (text, count) VALUES (new.tag, 1) ON CONFLICT DO UPDATE SET count = count + 1;
END;

CREATE TRIGGER IF NOT EXISTS untagged AFTER DELETE ON post_tags WHEN old.listed BEGIN
  UPDATE tags SET count = count - 1 WHERE text = old.tag;
  DELETE FROM tags WHERE text = old.tag AND count = 0 AND "order" = 0;
END;
