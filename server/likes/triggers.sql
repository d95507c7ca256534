-- How likes and comments find their player.
CREATE UNIQUE INDEX IF NOT EXISTS players_by_key ON players (season || '_' || id);

-- Ids are unique over all types, so one of the three updates finds its row.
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

-- At once, not with the comments: others were given these likes, and see how many they have.
CREATE TRIGGER IF NOT EXISTS comments_lose_likes AFTER INSERT ON deletion_queue BEGIN
  DELETE FROM likes WHERE subject IN (SELECT id FROM posts WHERE topic = new.id OR parentId = new.id);
END;
