import { newId } from '../base/newId.ts';
import type { Context } from '../graph/Context.ts';
import { callingUser, hasBlocked } from '../users/users.ts';

const sayings = {
  like: 'liked your post',
  follow: 'started following you',
  comment: 'left a comment',
  mention: 'mentioned you',
  copySquad: 'copied your squad',
  likeSquad: 'liked your squad',
};

/** What the caller did to the user `to`. */
export interface News {
  to: string;
  action: keyof typeof sayings;
  /** The post's or comment's text, or the squad's name. */
  text?: string;
  picture?: string;
  postId?: string;
  rootPostId?: string;
  squadId?: string;
  playerId?: string;
  season?: string;
}

/** An entry in the user's activity, and a push. Nobody hears of himself, or of someone he has blocked. */
export function tell(context: Context, news: News): void {
  const { db, clock, caller, services } = context;
  const { to, action, text = '', picture = '', postId, rootPostId, squadId, playerId, season } = news;
  if (to === caller.id || hasBlocked(db, to, caller.id)) return;
  db.run(
    `INSERT INTO activity (id, receiverId, userId, actionType, time, text, contentUrl,
                           postId, rootPostId, squadId, playerId, playerSeason)
     VALUES (:id, :to, :me, :action, :now, :text, :picture, :postId, :rootPostId, :squadId, :playerId, :season)`,
    {
      id: newId(),
      to,
      me: caller.id,
      action,
      now: clock.now(),
      text,
      picture,
      postId,
      rootPostId,
      squadId,
      playerId,
      season,
    },
  );

  const { username, avatarPath } = callingUser(context);
  services.push.send(to, {
    notification: { title: `@${username} ${sayings[action]}`, body: text },
    data: {
      type: pushType(news),
      executorUsername: username,
      image: picture || avatarPath,
      postId: rootPostId,
      squadId,
      playerId,
      season,
    },
  });
}

/** The type decides what a tap on the push opens. */
function pushType({ action, squadId, playerId }: News): string {
  if (action === 'follow' || action === 'copySquad') return action;
  if (playerId !== undefined) return 'playerComment';
  if (squadId !== undefined) return 'squad';
  return action === 'like' ? 'like' : 'comment';
}

/** For a like or a follow that is withdrawn. */
export function takeBack({ db, caller }: Context, { to, action, postId, squadId }: News): void {
  db.run(
    `DELETE FROM activity
     WHERE userId = :me AND receiverId = :to AND actionType = :action AND postId IS :postId AND squadId IS :squadId`,
    { me: caller.id, to, action, postId, squadId },
  );
}
