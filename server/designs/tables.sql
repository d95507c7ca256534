-- Only the designs that users made; the game's own are a table in the code.
CREATE TABLE IF NOT EXISTS custom_designs (
  id TEXT PRIMARY KEY REFERENCES shared_items ON DELETE CASCADE,
  season TEXT NOT NULL,
  -- JSON: art key, generation and colours.
  look TEXT NOT NULL
);
