-- The id is a hash of the scene, so an address always shows the same picture and may be cached for ever.
CREATE TABLE IF NOT EXISTS picture_scenes (id TEXT PRIMARY KEY, scene TEXT NOT NULL) WITHOUT ROWID;
