-- The id is a hash of the scene, so a URL always shows the same picture and can be cached for ever.
CREATE TABLE IF NOT EXISTS picture_scenes (id TEXT PRIMARY KEY, scene TEXT NOT NULL) WITHOUT ROWID;
