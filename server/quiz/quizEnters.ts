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
      // The time names the entry, so two entries of one millisecond must not share it.
      const insert = 'INSERT OR IGNORE INTO quiz_spent_enters (userId, spent) VALUES (:userId, :spent)';
      let spent = clock.now();
      while (!db.run(insert, { userId: user.id, spent })) spent++;
      return { ...user, serverDatetime: new Date(spent).toISOString() };
    },

    // The waiting time is the server's own setting, whatever `periodMinutes` says.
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
      // A device that missed the first answer asks again, and must hear that it worked.
      if (found.restored) return user;
      const waited = clock.now() - entry.spent;
      const wait = services.settings.current().cardQuizEnterRestorationMinutes * MINUTE;
      // Below 0 the clock was ahead when the entry was spent, and nobody can say how long he has waited.
      if (waited >= 0 && waited < wait) return null;
      db.run(`UPDATE quiz_spent_enters SET restored = 1 ${thisEntry}`, entry);
      changeQuizState(db, user.id, (state) => ({ entersLeft: state.entersLeft + 1 }));
      return user;
    },
  },
} satisfies Resolvers;
