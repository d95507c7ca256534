import { notDeleted } from '../feed/posts.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { urlField } from '../graph/urlField.ts';
import { callingUser } from '../users/users.ts';

const forMe = `activity.receiverId = :me
  AND activity.userId NOT IN (SELECT id FROM deletion_queue)
  AND (activity.squadId IS NULL OR EXISTS (SELECT 1 FROM squads WHERE squads.id = activity.squadId))
  AND (activity.postId IS NULL OR EXISTS (SELECT 1 FROM posts WHERE posts.id = activity.postId AND ${notDeleted()}))
  AND NOT EXISTS (SELECT 1 FROM blocks WHERE blocks.userId = :me AND blockedId = activity.userId)`;

export const activityResolvers = {
  Activity: { avatar: urlField('avatar'), contentUrl: urlField('contentUrl') },
  Query: {
    activityV2: (_root, args: PageArgs & { created?: string | null }, { db, caller }) =>
      db.all(
        `SELECT activity.*, users.username, users.avatarPath AS avatar,
           EXISTS (SELECT 1 FROM squads WHERE squads.id = activity.squadId AND fantasy) AS fantasySquad,
           CASE WHEN actionType = 'follow'
             THEN EXISTS (SELECT 1 FROM follows WHERE followerId = :me AND followedId = users.id)
           END AS meFollowingUser
         FROM activity JOIN users ON users.id = activity.userId
         WHERE ${forMe} AND time > :after
         ORDER BY activity.number DESC LIMIT :limit OFFSET :offset`,
        { me: caller.id, after: Date.parse(args.created ?? '') || 0, ...page(args) },
      ),
    unreadActivityCountV2: (_root, _args, { db, caller }) =>
      db.get<{ count: number }>(`SELECT count(*) AS count FROM activity WHERE unread AND ${forMe}`, {
        me: caller.id,
      })!.count,
  },
  Mutation: {
    readActivity(_root, _args, context) {
      context.db.run('UPDATE activity SET unread = 0 WHERE receiverId = :me AND unread', {
        me: context.caller.id,
      });
      return callingUser(context);
    },
  },
} satisfies Resolvers;
