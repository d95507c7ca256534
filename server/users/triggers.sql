CREATE TRIGGER IF NOT EXISTS user_named AFTER INSERT ON users BEGIN
  INSERT INTO user_names (rowid, username, name) VALUES (new.number, new.username, new.name);
END;

CREATE TRIGGER IF NOT EXISTS user_renamed AFTER UPDATE OF username, name ON users BEGIN
  UPDATE user_names SET username = new.username, name = new.name WHERE rowid = new.number;
END;

CREATE TRIGGER IF NOT EXISTS user_unnamed AFTER DELETE ON users BEGIN
  DELETE FROM user_names WHERE rowid = old.number;
END;

CREATE TRIGGER IF NOT EXISTS user_deleted AFTER DELETE ON users BEGIN
  INSERT OR IGNORE INTO deletion_queue VALUES (old.id);
END;

CREATE TRIGGER IF NOT EXISTS followed AFTER INSERT ON follows BEGIN
  UPDATE users SET followingCount = followingCount + 1 WHERE id = new.followerId;
  UPDATE users SET followersCount = followersCount + 1 WHERE id = new.followedId;
END;

CREATE TRIGGER IF NOT EXISTS unfollowed AFTER DELETE ON follows BEGIN
  UPDATE users SET followingCount = followingCount - 1 WHERE id = old.followerId;
  UPDATE users SET followersCount = followersCount - 1 WHERE id = old.followedId;
END;
