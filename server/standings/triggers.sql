CREATE TRIGGER IF NOT EXISTS like_received AFTER INSERT ON likes WHEN new.receiverId IS NOT NULL BEGIN
  UPDATE users SET likesCount = likesCount + 1 WHERE id = new.receiverId;
  INSERT INTO standings SELECT new.receiverId, id, 1 FROM contests
    WHERE new.created >= starts AND new.created < ends
    ON CONFLICT DO UPDATE SET score = score + 1;
END;

CREATE TRIGGER IF NOT EXISTS like_lost AFTER DELETE ON likes
WHEN old.receiverId IS NOT NULL
  AND NOT EXISTS (SELECT 1 FROM deletion_queue WHERE id IN (old.userId, old.subject)) BEGIN
  UPDATE users SET likesCount = likesCount - 1 WHERE id = old.receiverId;
  UPDATE standings SET score = score - 1
    WHERE userId = old.receiverId
      AND contestId IN (SELECT id FROM contests WHERE old.created >= starts AND old.created < ends);
END;

-- The likes by a deleted user, and those of a deleted post, don't count any more. Their rows are deleted
-- later in the background, and "like_lost" ignores them.
CREATE TRIGGER IF NOT EXISTS likes_lost BEFORE INSERT ON deletion_queue BEGIN
  UPDATE users SET likesCount = likesCount - lost.count
    FROM (
      SELECT receiverId, count(*) AS count FROM likes
      WHERE (subject = new.id OR userId = new.id) AND receiverId IS NOT NULL
        AND subject NOT IN (SELECT id FROM deletion_queue) AND userId NOT IN (SELECT id FROM deletion_queue)
      GROUP BY receiverId
    ) AS lost
    WHERE users.id = lost.receiverId;
  UPDATE standings SET score = score - lost.count
    FROM (
      SELECT receiverId, contests.id AS contestId, count(*) AS count
      FROM likes JOIN contests ON likes.created >= starts AND likes.created < ends
      WHERE (subject = new.id OR userId = new.id) AND receiverId IS NOT NULL
        AND subject NOT IN (SELECT id FROM deletion_queue) AND userId NOT IN (SELECT id FROM deletion_queue)
      GROUP BY receiverId, contests.id
    ) AS lost
    WHERE standings.userId = lost.receiverId AND standings.contestId = lost.contestId;
END;
