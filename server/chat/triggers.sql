CREATE TRIGGER IF NOT EXISTS message_sent AFTER INSERT ON posts WHEN new.kind = 'message' BEGIN
  UPDATE conversation_members
    SET lastMessageTimestamp = new.created,
        lastMessageNumber = new.number,
        unreadCount = unreadCount + (userId != new.authorId)
    WHERE conversationId = new.conversationId;
END;

-- When an account is deleted, its chats are too. Otherwise the other member would be left in a chat without a
-- name.
CREATE TRIGGER IF NOT EXISTS conversation_deserted AFTER DELETE ON conversation_members
WHEN (SELECT count(*) FROM conversation_members WHERE conversationId = old.conversationId) < 2 BEGIN
  DELETE FROM conversations WHERE id = old.conversationId;
END;

CREATE TRIGGER IF NOT EXISTS conversation_deleted AFTER DELETE ON conversations BEGIN
  INSERT OR IGNORE INTO deletion_queue VALUES (old.id);
END;
