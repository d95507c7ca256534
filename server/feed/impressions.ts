import type { Resolvers } from '../graph/Context.ts';
import { callingUser } from '../users/users.ts';

export const impressionResolvers = {
  Mutation: {
    addImpressionsV2(_root, { data }: { data?: unknown[] | null }, context) {
      context.db.run(
        `INSERT INTO impressions
         SELECT :me, posts.id, max(0, seen.value ->> 'spentTime')
         FROM json_each(:data) seen CROSS JOIN posts WHERE posts.id = seen.value ->> 'id'
         ON CONFLICT DO UPDATE SET spentTime = spentTime + excluded.spentTime`,
        { me: callingUser(context).id, data: JSON.stringify(data ?? []) },
      );
      return true;
    },
  },
} satisfies Resolvers;
