import { newId } from '../base/newId.ts';
import { loadOne } from '../graph/batching.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { DAY } from '../base/durations.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { refuseUnlessUpTo } from '../graph/errors.ts';
import { userBy } from '../users/userFields.ts';
import { callingUser, type UserRow } from '../users/users.ts';

/** Far more than a user can get by naming every card of a season with the best booster. */
const MAX_SCORE = 10_000_000;

/** Of two equal scores, the earlier one comes first. */
const BEST_FIRST = 'ORDER BY score DESC, created, rowid LIMIT :limit OFFSET :offset';

const recordsOfLast =
  (days: number) =>
  (_: unknown, args: PageArgs, { db, clock }: Context) =>
    db.all(`SELECT * FROM quiz_records WHERE created > :since ${BEST_FIRST}`, {
      since: clock.now() - days * DAY,
      ...page(args),
    });

const bestOf = loadOne<UserRow, { score: number | null }>(
  (user) => user.id,
  (keys, { db }) =>
    db.all(
      `SELECT value AS key, (SELECT max(score) FROM quiz_records WHERE ownerId = value) AS score
       FROM json_each(:keys)`,
      { keys },
    ),
);

export const quizRecordResolvers = {
  QuizRecord: { owner: userBy((record: { ownerId: string }) => record.ownerId) },
  User: { quizBestScore: (user: UserRow, args, context) => bestOf(user, args, context)?.score ?? 0 },
  Query: {
    personalQuizRecords: (_, args: PageArgs, { db, caller }) =>
      db.all(`SELECT * FROM quiz_records WHERE ownerId = :caller ${BEST_FIRST}`, {
        caller: caller.id,
        ...page(args),
      }),
    allQuizRecords: (_, args: PageArgs, { db }) =>
      db.all(`SELECT * FROM quiz_records ${BEST_FIRST}`, page(args)),
    monthlyQuizRecords: recordsOfLast(30),
    weeklyQuizRecords: recordsOfLast(7),
    dailyQuizRecords: recordsOfLast(1),
  },
  Mutation: {
    addQuizRecord(_, { score }: { score: number }, context) {
      refuseUnlessUpTo(score, MAX_SCORE, 'A score');
      const record = { id: newId(), ownerId: callingUser(context).id, score, created: context.clock.now() };
      context.db.insert('quiz_records', record);
      return record;
    },
  },
} satisfies Resolvers;
