/*
 * Resolves the queries that list squads: by id, by user, for the community and for the fantasy
 * ranking. They share one paged SELECT and differ in the condition and order given to
 * `squadsWhere`.
 */
import { searchKey } from '../base/textSearch.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';

interface ListArgs extends PageArgs {
  id?: string;
  userId?: string;
  text?: string | null;
  str?: string;
}

/**
 * Both arguments become part of the SQL text, so they must be constants of the code. Values from a
 * request go in as parameters.
 */
function squadsWhere(condition: string, order: string) {
  return (_: unknown, args: ListArgs, { db }: Context) =>
    db.all(`SELECT * FROM squads WHERE ${condition} ORDER BY ${order} LIMIT :limit OFFSET :offset`, {
      id: args.id,
      userId: args.userId,
      text: searchKey(args.text ?? args.str ?? ''),
      ...page(args),
    });
}

/**
 * `rowid` settles ties between equal times, which keeps the order stable from page to page.
 */
const LAST_SAVED_FIRST = 'updated DESC, rowid DESC';
const NEWEST_FIRST = 'created DESC, rowid DESC';

export const squadLists = {
  Query: {
    Squad: squadsWhere('id = :id', 'id'),
    userSquads: squadsWhere('authorId = :userId AND fantasy = 0', LAST_SAVED_FIRST),
    fantasySquads: squadsWhere('authorId = :userId AND fantasy = 1', LAST_SAVED_FIRST),
    recentCommunitySquads: squadsWhere('fantasy = 0', NEWEST_FIRST),
    communitySquadsByString: squadsWhere('fantasy = 0 AND instr(searchName, :text)', NEWEST_FIRST),
    allFantasySquads: squadsWhere('fantasy = 1 AND instr(searchName, :text)', 'currentRank, rowid'),
  },
} satisfies Resolvers;
