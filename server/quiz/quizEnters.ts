import type { Resolvers } from '../graph/Context.ts';
import { MINUTE } from '../base/durations.ts';
import { callingUser } from '../users/users.ts';
import { changeQuizState, quizStateOf } from './quizState.ts';

export const quizEnterResolvers = {
  Mutation: {
    enterQuiz(_, __, context) {
      const { db, clock } = context;
      const user = callingUser(context);
      if (quizStateOf(db, user.id).entersLeft === 0) return null;
      changeQuizState(db, user.id, (state) => ({ entersLeft: state.entersLeft - 1 }));
      // The time identifies the entry, so each entry needs a different millisecond.
      const insert = 'INSERT OR IGNORE INTO quiz_spent_enters (userId, spent) VALUES (:userId, :spent)';
      let spent = clock.now();
      while (!db.run(insert, { userId: user.id, spent })) spent++;
      return { ...user, serverDatetime: new Date(spent).toISOString() };
    },

    // The waiting time comes from the server's settings. `periodMinutes` is ignored.
    restoreQuizEnter(_, { timeString }: { timeString: string }, context) {
      const { db, clock, services } = context;
      const user = callingUser(context);
      const entry = { userId: user.id, spent: Date.parse(timeString) };
      const thisEntry = 'WHERE userId = :userId AND spent = :spent';
      const found = db.get<{ restored: number }>(
        `SELECT restored FROM quiz_spent_enters ${thisEntry}`,
        entry,
      );
      if (!found) return null;
      // The device repeats the request after a lost response, so it gets the same result again.
      if (found.restored) return user;
      const waited = clock.now() - entry.spent;
      const wait = services.settings.current().cardQuizEnterRestorationMinutes * MINUTE;
      // A negative time means that the server's clock was ahead when the entry was spent. Then the real time
      // is unknown.
      if (waited >= 0 && waited < wait) return null;
      db.run(`UPDATE quiz_spent_enters SET restored = 1 ${thisEntry}`, entry);
      changeQuizState(db, user.id, (state) => ({ entersLeft: state.entersLeft + 1 }));
      return user;
    },
  },
} satisfies Resolvers;
