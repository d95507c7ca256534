/*
 * Lets users report posts, comments, messages and other users, and block each other. Both report
 * mutations find the responsible user first and then share `report`, which stores a row and writes
 * an email for the support address. Blocks are plain rows that the mutations add and remove, and
 * `blockedUsers` lists them for their owner.
 */
import { type PostRow, requirePost } from '../feed/posts.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { formBatch } from '../graph/batching.ts';
import { SUPPORT_ADDRESS } from '../mail/StoredEmails.ts';
import { callingUser, requireUser, type UserRow } from './users.ts';

/**
 * Applies to the reason and the details together.
 */
const MAX_REPORT_LENGTH = 10_000;

interface Report {
  /**
   * The id of the reported user, post, comment or message. It is stored as the subject of the
   * report and returned to the caller.
   */
  id: string;
  reason: string;
  details?: string | null;
}

/** `user` is the reported user, or the author of the reported post, comment or message. */
function report(context: Context, { id, reason, details }: Report, user: UserRow, post?: PostRow): string {
  const { db, clock, services } = context;
  const me = callingUser(context).id;
  refuseIfLonger(reason + (details ?? ''), MAX_REPORT_LENGTH);
  // A row with the same key is replaced, so a repeated report overwrites the earlier one. An email
  // is added each time.
  db.run('INSERT OR REPLACE INTO reports VALUES (:me, :id, :reason, :details, :now)', {
    me,
    id,
    reason,
    details,
    now: clock.now(),
  });

  // For a reported user there is no post, so the entry for the text is undefined and
  // `filter(Boolean)` drops it before the lines are joined.
  const facts = [
    `User: ${user.username}`,
    `E-mail: ${services.accounts.find(user.id)?.email ?? 'none'}`,
    post && `Text: ${post.text}`,
    `Details: ${details ?? 'none'}`,
  ];
  // There is no root post if the comment is on a squad or a player.
  const root =
    post &&
    db.get<{ id: string }>(`SELECT id FROM posts WHERE id = :id AND kind = 'post'`, {
      id: post.topic ?? post.id,
    });
  // The person who runs the server can read the email at the desk.
  services.emails.add(me, SUPPORT_ADDRESS, {
    language: 'en',
    subject: `Report of a ${post?.kind ?? 'user'}: ${reason}`,
    text: facts.filter(Boolean).join('\n'),
    ...(root && { linkLabel: 'Open the post', linkPath: `/?postId=${root.id}` }),
  });
  return id;
}

export const moderationResolvers = {
  User: {
    blockedUsers(user: UserRow, args: PageArgs, context) {
      const { db, caller } = context;
      // Others get an empty list and no error, so a query that asks for this field on someone
      // else's profile still succeeds.
      if (user.id !== caller.id) return [];
      // The id decides between blocks of the same time. Without it, their order could differ from
      // page to page, and a user could be repeated or left out.
      const blocked = db.all(
        `SELECT users.* FROM blocks JOIN users ON users.id = blockedId WHERE userId = :me
         ORDER BY blocks.created DESC, blockedId DESC LIMIT :limit OFFSET :offset`,
        { me: caller.id, ...page(args) },
      );
      formBatch(context, blocked);
      return blocked;
    },
  },
  Mutation: {
    blockUser(_root, { userId }: { userId: string }, context) {
      const { db, clock } = context;
      const me = callingUser(context).id;
      // `requireUser` also refuses an id that belongs to nobody, before anything is written.
      if (requireUser(db, userId).id === me) refuse('You cannot block yourself.');
      // Blocking someone twice is no error: on a conflict the first row stays, with its time and
      // so its place in the list.
      db.run('INSERT OR IGNORE INTO blocks VALUES (:me, :userId, :now)', { me, userId, now: clock.now() });
      return userId;
    },
    unblockUser(_root, { userId }: { userId: string }, { db, caller }) {
      // If there was no block, nothing is deleted and the id is returned all the same.
      db.run('DELETE FROM blocks WHERE userId = :me AND blockedId = :userId', { me: caller.id, userId });
      return userId;
    },
    reportUser(_root, args: Report, context) {
      return report(context, args, requireUser(context.db, args.id));
    },
    reportPost(_root, args: Report, context) {
      // The caller sends just the id of the post. Its author is taken from the stored row and
      // becomes the user named in the email.
      const post = requirePost(context, args.id);
      return report(context, args, requireUser(context.db, post.authorId), post);
    },
  },
} satisfies Resolvers;
