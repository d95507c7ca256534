import type { Database } from '../base/Database.ts';
import { bestMatches, mendedStarts, searchKey, searchWords } from '../base/textSearch.ts';

interface Name {
  fullname: string;
  name: string;
  shortname: string;
  searchFullname: string;
  searchName: string;
}

type NamedCard = Pick<Name, 'name' | 'fullname'> & { season: string; id: string; popularity: number };

/** Shorter texts occur in nearly every name, so they must match the start of a word. */
const MIN_INSIDE_LENGTH = 3;

/** The search reads at most this many cards, however common the name is. */
const MAX_CARDS = 60;

/**
 * How to search for a word: the prefixes to find in `player_words`, and whether they may match inside a word.
 */
type LookUp = (word: string) => { starts: string[]; inside: boolean };

/** Exact, with one typing error, and with two. Both errors are rarely in the first five letters. */
const lookUps: LookUp[] = [
  (word) => ({ starts: [word], inside: word.length >= MIN_INSIDE_LENGTH }),
  (word) => ({ starts: mendedStarts(word.slice(0, 10)), inside: false }),
  (word) => ({ starts: mendedStarts(word.slice(0, 5)), inside: false }),
];

export function indexName(db: Database, { season, id, name, fullname, popularity }: NamedCard): void {
  const words = searchKey(`${name} ${fullname}`).split(' ');
  const endings = words.flatMap((word) =>
    Array.from({ length: word.length - MIN_INSIDE_LENGTH }, (_, at) => word.slice(at + 1)),
  );
  for (const [inside, pieces] of [words, endings].entries()) {
    db.run(
      'INSERT OR IGNORE INTO player_words SELECT :season, :inside, value, :id, :popularity FROM json_each(:pieces)',
      { season, inside, id, popularity, pieces: JSON.stringify(pieces) },
    );
  }
}

/** Fuzzy search: returns each footballer once, the closest match first, then the most popular. */
export function namesLike(db: Database, season: string, text: string): Name[] {
  // The index is searched for the three longest words. `bestMatches` then checks all words.
  const words = searchWords(text)
    .sort((a, b) => b.length - a.length)
    .slice(0, 3);

  for (const lookUp of lookUps) {
    const cards = cardsWith(db, season, words, lookUp);
    const names = [...Map.groupBy(cards, (card) => card.searchFullname).values()].map(([best]) => best!);
    const found = bestMatches(names, text, (name) => `${name.searchName} ${name.searchFullname}`);
    if (found.length > 0) return found;
  }
  return [];
}

function cardsWith(db: Database, season: string, words: string[], lookUp: LookUp): Name[] {
  const searches = words.map(lookUp);
  const [hits, ...furtherHits] = searches.map(
    ({ inside }, index) => `
      FROM json_each(:starts${index}) start CROSS JOIN player_words
      WHERE season = :season AND inside IN (0, ${Number(inside)})
        AND letters BETWEEN start.value AND start.value || char(0x10ffff)`,
  );
  const starts = searches.map(({ starts }, index) => [`starts${index}`, JSON.stringify(starts)]);
  return db.all(
    `SELECT fullname, name, shortname, searchFullname, searchName FROM (
       SELECT playerId ${hits} ${furtherHits.map((more) => `AND +playerId IN (SELECT playerId ${more})`).join(' ')}
       ORDER BY inside, letters != :longest, popularity DESC LIMIT :maxCards
     ) CROSS JOIN players ON season = :season AND id = playerId
     ORDER BY popularity DESC, searchFullname`,
    { season, longest: words[0], maxCards: MAX_CARDS, ...Object.fromEntries(starts) },
  );
}
