-- Counts are kept here and not in code, so that they also fall when an account takes its rows along.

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

CREATE TRIGGER IF NOT EXISTS squad_takes_comments AFTER DELETE ON squads BEGIN
  DELETE FROM posts WHERE topic = old.id;
END;

CREATE TRIGGER IF NOT EXISTS player_takes_comments AFTER DELETE ON players BEGIN
  DELETE FROM posts WHERE topic = old.season || '_' || old.id;
END;

CREATE TRIGGER IF NOT EXISTS player_posted AFTER INSERT ON post_players BEGIN
  UPDATE players SET postsCount = postsCount + 1 WHERE season = new.season AND id = new.playerId;
END;

CREATE TRIGGER IF NOT EXISTS player_unposted AFTER DELETE ON post_players BEGIN
  UPDATE players SET postsCount = postsCount - 1 WHERE season = old.season AND id = old.playerId;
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
