import { MaxPostLength, mentionedName } from '../../app/social/posts/postText.ts';
import { notify } from '../activity/notify.ts';
import type { Context } from '../graph/Context.ts';
import { refuseIfLonger } from '../graph/errors.ts';
import { findUserByName } from '../users/users.ts';
import type { PostRow } from './posts.ts';
import { addTags } from './tags.ts';
import type { Topic } from './topics.ts';

export type List<Item> = (Item | null)[] | null | undefined;

/** A text with the tags and mentions that the app has found in it. */
export interface TaggedText {
  text?: string | null;
  tags?: List<string>;
  mentionedUsers?: List<string>;
}

export function itemsOf<Item>(list: List<Item>): Item[] {
  return list?.filter((item) => item !== null) ?? [];
}

/** Saves the post's tags and notifies the users whom it mentions. Returns their ids. */
export function saveTagsAndMentions(
  context: Context,
  post: PostRow,
  topic: Topic,
  input: TaggedText,
): string[] {
  // The tags come from the text, so together they can't be longer than a text. The same holds for the
  // mentions.
  for (const found of [input.tags, input.mentionedUsers]) refuseIfLonger(found?.join(' '), MaxPostLength);
  // A comment in a chat must not appear in the tag search or in a stranger's activity.
  if (post.conversationId !== null) return [];
  addTags(context.db, post, itemsOf(input.tags));
  const mentioned = itemsOf(input.mentionedUsers).flatMap(
    (mention) => findUserByName(context.db, mentionedName(mention))?.id ?? [],
  );
  for (const to of new Set(mentioned)) {
    notify(context, { to, action: 'mention', text: post.text, postId: post.id, ...topic.about });
  }
  return mentioned;
}
