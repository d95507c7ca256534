import type { EntryAction } from '../../app/messaging/activity/entries.ts';
import type { PushType } from '../../app/messaging/push/pushKinds.ts';
import { newId } from '../base/newId.ts';
import type { Context } from '../graph/Context.ts';
import { type Deed, pushTitle } from '../push/pushTitle.ts';
import { callingUser, hasBlocked } from '../users/users.ts';

/** What lies under a post, a card or a squad opens that. */
const under =
  (post: PushType) =>
  ({ playerId, squadId }: ActivityEvent): PushType =>
    playerId !== undefined ? 'playerComment' : squadId !== undefined ? 'squad' : post;

/** What a user is told of. The push's type says what the app does with it. */
const activityTypes: Record<EntryAction, { says: Deed; push(event: ActivityEvent): PushType }> = {
  like: { says: 'likedPost', push: under('like') },
  comment: { says: 'leftComment', push: under('comment') },
  mention: { says: 'mentioned', push: under('comment') },
  follow: { says: 'followingYou', push: () => 'follow' },
  copySquad: { says: 'copy', push: () => 'copySquad' },
  likeSquad: { says: 'likedSquad', push: () => 'squad' },
};

/** What the caller did to the user `to`. */
export interface ActivityEvent {
  to: string;
  action: EntryAction;
  /** The post's or comment's text, or the squad's name. */
  text?: string;
  picture?: string;
  postId?: string;
  rootPostId?: string;
  squadId?: string;
  playerId?: string;
  season?: string;
}

/** Entries of one user. Nobody scrolls further back, and without a limit they become the largest part of the data. */
export const MOST_ENTRIES = 500;

/** An entry in the user's activity, and a push. Nobody hears of himself, or of someone he has blocked. */
export function notify(context: Context, event: ActivityEvent): void {
  const { db, clock, caller, services } = context;
  const { to, action, text = '', picture = '', postId, rootPostId, squadId, playerId, season } = event;
  if (to === caller.id || hasBlocked(db, to, caller.id)) return;
  db.insert('activity', {
    id: newId(),
    receiverId: to,
    userId: caller.id,
    actionType: action,
    time: clock.now(),
    text,
    contentUrl: picture,
    postId,
    rootPostId,
    squadId,
    playerId,
    playerSeason: season,
  });
  db.run(
    `DELETE FROM activity WHERE receiverId = :to AND number <= (
       SELECT number FROM activity WHERE receiverId = :to ORDER BY number DESC LIMIT 1 OFFSET ${MOST_ENTRIES})`,
    { to },
  );

  const { username, avatarPath } = callingUser(context);
  services.push.send(to, {
    notification: { title: pushTitle(services, to, username, activityTypes[action].says), body: text },
    data: {
      type: activityTypes[action].push(event),
      executorUsername: username,
      image: picture || avatarPath,
      postId: rootPostId,
      squadId,
      playerId,
      season,
    },
  });
}

/** For a like or a follow that is withdrawn. */
export function retract({ db, caller }: Context, { to, action, postId, squadId }: ActivityEvent): void {
  db.run(
    `DELETE FROM activity
     WHERE userId = :me AND receiverId = :to AND actionType = :action AND postId IS :postId AND squadId IS :squadId`,
    { me: caller.id, to, action, postId, squadId },
  );
}
