import type { Database } from '../base/Database.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { UserRow } from '../users/users.ts';
import { listEvents, scoreIn } from './contests.ts';
import { periodNames } from './periods.ts';

interface StandingsFilter extends PageArgs {
  nation?: string | null;
  club?: string | null;
}

interface StandingsArgs extends StandingsFilter {
  filter?: Record<string, number | null> | null;
  orderBy?: (string | null)[] | null;
}

function filteredBy({ nation, club }: StandingsFilter): string {
  return (nation ? ' AND nation = :nation' : '') + (club ? ' AND club = :club' : '');
}

function allTimeStandings(db: Database, above: number, args: StandingsFilter): UserRow[] {
  return db.all(
    `SELECT * FROM users WHERE likesCount > :above ${filteredBy(args)}
     ORDER BY likesCount DESC, number LIMIT :limit OFFSET :offset`,
    { above, nation: args.nation, club: args.club, ...page(args) },
  );
}

export function contestStandings(
  db: Database,
  contestId: string,
  above: number,
  args: StandingsFilter,
): UserRow[] {
  return db.all(
    `SELECT users.* FROM standings JOIN users ON users.id = userId
     WHERE contestId = :contestId AND score > :above ${filteredBy(args)}
     ORDER BY score DESC, userId LIMIT :limit OFFSET :offset`,
    { contestId, above, nation: args.nation, club: args.club, ...page(args) },
  );
}

export const standingResolvers = {
  User: {
    nodeRank: (user: UserRow) => user.likesCount,
    ...Object.fromEntries(periodNames.map((period) => [`${period}NodeRank`, scoreIn(period)])),
  },
  Query: {
    User(_root, args: StandingsArgs, { db }) {
      const period = periodNames.find((name) => args.orderBy?.[0] === `${name}NodeRank_desc`);
      return period
        ? contestStandings(db, period, args.filter?.[`${period}NodeRank_gt`] ?? 0, args)
        : allTimeStandings(db, args.filter?.nodeRank_gt ?? -1, args);
    },
    usersForEvent: (_root, args: PageArgs & { eventId: string }, { db }) =>
      contestStandings(db, args.eventId, 0, args),
    activeEvents(_root, _args, { db, clock }) {
      const now = clock.now();
      return listEvents(db).map((event) => ({ ...event, active: event.starts <= now && now < event.ends }));
    },
  },
} satisfies Resolvers;
