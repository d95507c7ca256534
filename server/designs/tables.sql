-- The designs of users. The game's own designs are a table in the code.
CREATE TABLE IF NOT EXISTS custom_designs (
  id TEXT PRIMARY KEY REFERENCES shared_items ON DELETE CASCADE,
  season TEXT NOT NULL,
  -- JSON: the name of the artwork, the generation and the colours.
  look TEXT NOT NULL
);
