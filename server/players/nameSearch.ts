import type { Database } from '../base/Database.ts';
import { searchKey } from '../base/textSearch.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, pageOf, type PageArgs } from '../graph/paging.ts';
import { namesLike } from './nameIndex.ts';
import { readPlayers } from './players.ts';

const CLOSEST_NAMES = 10;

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
    playerFuseSearchV3: (_, args: PageArgs & { text: string; season: string }, { db }) =>
      pageOf(namesLike(db, args.season, args.text), args),

    playerSearch(_, { fullname, season }: { fullname: string; season: string }, { db }) {
      const key = searchKey(fullname);
      const exact = cardsNamed(db, season, [key]);
      if (exact.length > 0 || key === '') return exact;
      const names = namesLike(db, season, fullname).slice(0, CLOSEST_NAMES);
      return cardsNamed(
        db,
        season,
        names.map((name) => name.searchFullname),
      );
    },
  },
} satisfies Resolvers;
