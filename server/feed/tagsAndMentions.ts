import { mentionedName } from '../../app/social/posts/postText.ts';
import { notify } from '../activity/notify.ts';
import type { Context } from '../graph/Context.ts';
import { refuseIfLonger } from '../graph/errors.ts';
import { findUserByName } from '../users/users.ts';
import type { PostRow } from './posts.ts';
import { addTags } from './tags.ts';
import type { Topic } from './topics.ts';

export const MAX_POST_LENGTH = 3000;

export type List<Item> = (Item | null)[] | null | undefined;

/** A text as the app sends it, with what it found in it. */
export interface Writing {
  text?: string | null;
  tags?: List<string>;
  mentionedUsers?: List<string>;
}

export function itemsOf<Item>(list: List<Item>): Item[] {
  return list?.filter((item) => item !== null) ?? [];
}

/** Files the post under its tags and tells those it mentions. Answers their ids. */
export function spread(context: Context, post: PostRow, topic: Topic, writing: Writing): string[] {
  // They were found in the text, so together they can't be longer than a text.
  for (const found of [writing.tags, writing.mentionedUsers])
    refuseIfLonger(found?.join(' '), MAX_POST_LENGTH);
  // A comment inside a chat must not show in the tag search or in a stranger's activity.
  if (post.conversationId !== null) return [];
  addTags(context.db, post, itemsOf(writing.tags));
  const mentioned = itemsOf(writing.mentionedUsers).flatMap(
    (mention) => findUserByName(context.db, mentionedName(mention))?.id ?? [],
  );
  for (const to of new Set(mentioned)) {
    notify(context, { to, action: 'mention', text: post.text, postId: post.id, ...topic.about });
  }
  return mentioned;
}
