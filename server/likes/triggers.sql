-- Likes and comments refer to a player by this key.
CREATE UNIQUE INDEX IF NOT EXISTS players_by_key ON players (season || '_' || id);

-- Ids are unique across all types, so exactly one of the three updates finds a row.
CREATE TRIGGER IF NOT EXISTS liked AFTER INSERT ON likes BEGIN
  UPDATE posts SET likesCount = likesCount + 1 WHERE id = new.subject;
  UPDATE squads SET likesCount = likesCount + 1 WHERE id = new.subject;
  UPDATE players SET likesCount = likesCount + 1 WHERE season || '_' || id = new.subject;
END;

CREATE TRIGGER IF NOT EXISTS unliked AFTER DELETE ON likes BEGIN
  UPDATE posts SET likesCount = likesCount - 1 WHERE id = old.subject;
  UPDATE squads SET likesCount = likesCount - 1 WHERE id = old.subject;
  UPDATE players SET likesCount = likesCount - 1 WHERE season || '_' || id = old.subject;
END;

-- Deletes the likes at once and not with the comments in the background: they count in the standings of other
-- users.
CREATE TRIGGER IF NOT EXISTS comments_lose_likes AFTER INSERT ON deletion_queue BEGIN
  DELETE FROM likes WHERE subject IN (SELECT id FROM posts WHERE topic = new.id OR parentId = new.id);
END;
