import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { filterSql, orderSql, type PlayerFilter, type PlayerOrdering } from './playerFilter.ts';
import { readPlayers } from './players.ts';
import { listedSeasons } from './seasons.ts';

interface SearchArgs extends PageArgs {
  id?: string | null;
  season?: string | null;
  filter?: PlayerFilter | null;
  orderBy?: (PlayerOrdering | null)[] | null;
}

export const playerLists = {
  Query: {
    Season: () => listedSeasons,

    Player(_, args: SearchArgs, { db }) {
      const { id, season, filter, orderBy } = args;
      const { condition, values } = filterSql({
        season,
        id_in: id == null ? null : [id],
        AND: filter && [filter],
      });
      // Sorts and skips only the row ids, and reads the large rows just for this page.
      const order = orderSql(orderBy ?? []);
      return readPlayers(
        db,
        `SELECT * FROM players WHERE rowid IN (
           SELECT rowid FROM players WHERE ${condition} ORDER BY ${order} LIMIT :limit OFFSET :offset
         ) ORDER BY ${order}`,
        { ...values, ...page(args) },
      );
    },

    // Lists only the game's cards, since there can be very many copies that users own.
    playersForGlobalId: (_, args: PageArgs & { globalId: string }, { db }) =>
      readPlayers(
        db,
        `SELECT * FROM players WHERE globalId = :globalId AND ownerId IS NULL
         ORDER BY season DESC, rating DESC, id LIMIT :limit OFFSET :offset`,
        { globalId: args.globalId, ...page(args) },
      ),

    playerVersionsV2: (_, { playerId, season }: { playerId: string; season: string }, { db }) =>
      readPlayers(
        db,
        `SELECT versions.* FROM players AS asked
         CROSS JOIN players AS versions INDEXED BY players_by_footballer
           ON versions.globalId = asked.globalId AND versions.ownerId IS asked.ownerId AND versions.season = asked.season
         WHERE asked.season = :season AND asked.id = :playerId ORDER BY versions.rating DESC, versions.id`,
        { playerId, season },
      ),

    postPlayers: (_, { postId }: { postId: string }, { db }) =>
      readPlayers(
        db,
        `SELECT players.* FROM post_players JOIN players ON players.season = post_players.season AND id = playerId
         WHERE postId = :postId AND tagged ORDER BY post_players.position`,
        { postId },
      ),

    userPlayers: (_, args: PageArgs & { id: string }, { db }) =>
      readPlayers(
        db,
        `SELECT * FROM players WHERE ownerId = :id
         ORDER BY addedOn DESC, rating DESC, rowid DESC LIMIT :limit OFFSET :offset`,
        { id: args.id, ...page(args) },
      ),
  },
} satisfies Resolvers;
