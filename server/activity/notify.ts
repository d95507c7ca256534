import type { EntryAction } from '../../app/messaging/activity/entries.ts';
import type { PushType } from '../../app/messaging/push/pushKinds.ts';
import { newId } from '../base/newId.ts';
import type { Context } from '../graph/Context.ts';
import { type PushTextKey, pushTitle } from '../push/pushTitle.ts';
import { callingUser, hasBlocked } from '../users/users.ts';

/**
 * Returns the push type for a like or comment: it opens the post, card or squad to which the text belongs.
 */
const opening =
  (post: PushType) =>
  ({ playerId, squadId }: ActivityEvent): PushType =>
    playerId !== undefined ? 'playerComment' : squadId !== undefined ? 'squad' : post;

/**
 * The actions that create a notification: the title of its push, and the push type, which decides what the app
 * opens.
 */
const activityTypes: Record<EntryAction, { title: PushTextKey; push(event: ActivityEvent): PushType }> = {
  like: { title: 'likedPost', push: opening('like') },
  comment: { title: 'leftComment', push: opening('comment') },
  mention: { title: 'mentioned', push: opening('comment') },
  follow: { title: 'followingYou', push: () => 'follow' },
  copySquad: { title: 'copy', push: () => 'copySquad' },
  likeSquad: { title: 'likedSquad', push: () => 'squad' },
};

/** An action of the caller that concerns the user `to`. */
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

/**
 * Entries per user. Nobody scrolls further back, and without a limit they would become the largest part of
 * the data.
 */
export const MAX_ENTRIES = 500;

/**
 * Adds an entry to the user's activity and sends a push notification, unless the user did it themselves or
 * has blocked the caller. Does nothing if there is such an entry already: a squad can be copied again and
 * again, and the copies would push all other entries out.
 */
export function notify(context: Context, event: ActivityEvent): void {
  const { db, clock, caller, services } = context;
  const { to, action, text = '', picture = '', postId, rootPostId, squadId, playerId, season } = event;
  if (to === caller.id || hasBlocked(db, to, caller.id) || hasEntry(context, event)) return;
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
       SELECT number FROM activity WHERE receiverId = :to ORDER BY number DESC LIMIT 1 OFFSET ${MAX_ENTRIES})`,
    { to },
  );

  const { username, avatarPath } = callingUser(context);
  services.push.send(to, {
    notification: { title: pushTitle(services, to, username, activityTypes[action].title), body: text },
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

const IS_ENTRY =
  'userId = :me AND receiverId = :to AND actionType = :action AND postId IS :postId AND squadId IS :squadId';

function hasEntry({ db, caller }: Context, { to, action, postId, squadId }: ActivityEvent): boolean {
  const values = { me: caller.id, to, action, postId, squadId };
  return db.get(`SELECT 1 FROM activity WHERE ${IS_ENTRY}`, values) !== undefined;
}

/** Removes the entry after an unlike or unfollow. */
export function retract({ db, caller }: Context, { to, action, postId, squadId }: ActivityEvent): void {
  const values = { me: caller.id, to, action, postId, squadId };
  db.run(`DELETE FROM activity WHERE ${IS_ENTRY}`, values);
}
