CREATE TRIGGER IF NOT EXISTS like_received AFTER INSERT ON likes WHEN new.receiverId IS NOT NULL BEGIN
  UPDATE users SET likesCount = likesCount + 1 WHERE id = new.receiverId;
  INSERT INTO standings SELECT new.receiverId, id, 1 FROM contests
    WHERE new.created >= starts AND new.created < ends
    ON CONFLICT DO UPDATE SET score = score + 1;
END;

CREATE TRIGGER IF NOT EXISTS like_lost AFTER DELETE ON likes WHEN old.receiverId IS NOT NULL BEGIN
  UPDATE users SET likesCount = likesCount - 1 WHERE id = old.receiverId;
  UPDATE standings SET score = score - 1
    WHERE userId = old.receiverId
      AND contestId IN (SELECT id FROM contests WHERE old.created >= starts AND old.created < ends);
END;
