import type { Database } from '../base/Database.ts';
import { bestMatches, searchKey, telltalePieces } from '../base/textSearch.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, pageOf, type PageArgs } from '../graph/paging.ts';
import { readPlayers } from './players.ts';

interface Name {
  /** The rowid of the best-known card of that name. */
  card: number;
  searchFullname: string;
  searchName: string;
}

const closestNames = 10;

/** Each footballer once, closest first, then the best known. */
function namesLike(db: Database, season: string, text: string): Name[] {
  const words = searchKey(text).split(' ');
  const longest = words.reduce((longest, word) => (word.length > longest.length ? word : longest));

  function matchesHolding(parts: string[]) {
    const holding = parts.map(
      (_, index) => `instr(searchFullname, :p${index}) OR instr(searchName, :p${index})`,
    );
    const names = db.all<Name>(
      `SELECT rowid AS card, searchFullname, searchName, max(popularity) AS fame FROM players
       WHERE season = :season AND (${holding.join(' OR ')})
       GROUP BY searchFullname ORDER BY fame DESC, searchFullname`,
      { season, ...Object.fromEntries(parts.map((part, index) => [`p${index}`, part])) },
    );
    return bestMatches(names, text, (name) => `${name.searchName} ${name.searchFullname}`);
  }

  const found = matchesHolding([longest]);
  return found.length > 0 ? found : matchesHolding(telltalePieces(longest));
}

function cardsNamed(db: Database, season: string, fullnames: string[]) {
  return readPlayers(
    db,
    `SELECT players.* FROM json_each(:fullnames) AS wanted
     CROSS JOIN players ON season = :season AND searchFullname = wanted.value
     ORDER BY wanted.key, rating DESC, players.id LIMIT :limit`,
    { season, fullnames: JSON.stringify(fullnames), ...page({}) },
  );
}

export const nameSearch = {
  Query: {
    playerFuseSearchV3(_, args: PageArgs & { text: string; season: string }, { db }) {
      const cards = pageOf(namesLike(db, args.season, args.text), args).map((name) => name.card);
      return db.all(
        `SELECT fullname, name, shortname FROM json_each(:cards) AS wanted
         CROSS JOIN players ON players.rowid = wanted.value ORDER BY wanted.key`,
        { cards: JSON.stringify(cards) },
      );
    },

    playerSearch(_, { fullname, season }: { fullname: string; season: string }, { db }) {
      const key = searchKey(fullname);
      const exact = cardsNamed(db, season, [key]);
      if (exact.length > 0 || key === '') return exact;
      const names = namesLike(db, season, fullname).slice(0, closestNames);
      return cardsNamed(
        db,
        season,
        names.map((name) => name.searchFullname),
      );
    },
  },
} satisfies Resolvers;
