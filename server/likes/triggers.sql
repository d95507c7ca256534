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

CREATE TRIGGER IF NOT EXISTS post_takes_likes AFTER DELETE ON posts BEGIN
  DELETE FROM likes WHERE subject = old.id;
END;

CREATE TRIGGER IF NOT EXISTS squad_takes_likes AFTER DELETE ON squads BEGIN
  DELETE FROM likes WHERE subject = old.id;
END;

CREATE TRIGGER IF NOT EXISTS player_takes_likes AFTER DELETE ON players BEGIN
  DELETE FROM likes WHERE subject = old.season || '_' || old.id;
END;
