/*
 * Plans likes and comment threads under the seeded posts. Each like or comment is handed to the
 * story as an action with a time and a person, and the row of its target is read inside that
 * action. Comments come back in the same planned form as posts, so that they can be liked and
 * answered in turn.
 */
import { addComment } from '../../feed/commentMutations.ts';
import type { PostRow } from '../../feed/posts.ts';
import { topicOf } from '../../feed/topics.ts';
import type { TaggedText } from '../../feed/tagsAndMentions.ts';
import { DAY, HOUR } from '../../base/durations.ts';
import { likePost } from '../../likes/likeMutations.ts';
import { asides, exchanges, type Mood } from './commentTexts.ts';
import { people, regulars, type Person } from './people.ts';
import type { Story } from './Story.ts';
import { worded, type Words } from './wording.ts';

/** A post or comment that the story will create. */
export interface Planned {
  /**
   * A function, because the row does not exist yet when the reactions to it are planned. Call it
   * inside an action of the story.
   */
  row: () => PostRow;
  time: number;
  author: Person;
}

export function othersThan(story: Story, person: Person, count: number, among = regulars): Person[] {
  return story.random.sample(
    among.filter((other) => other !== person),
    count,
  );
}

export function addLikes(story: Story, { row, time, author }: Planned, count: number): void {
  for (const liker of othersThan(story, author, count, people)) {
    story.at(story.soonAfter(time), liker, (context) => likePost(context, row()));
  }
}

export function answer(
  story: Story,
  to: Planned,
  author: Person,
  writing: TaggedText,
  time = story.soonAfter(to.time),
): Planned {
  const row = story.at(time, author, (context) =>
    addComment(context, topicOf(context.db, to.row()), writing, to.row()),
  );
  return { row, time, author };
}

/** Adds likes and threads: more for popular authors, fewer for old posts, when the community was small. */
export function addReactions(story: Story, post: Planned, mood: Mood, words: Words): void {
  const { random } = story;
  const age = story.now - post.time;
  const fame = 1 / (1 + regulars.indexOf(post.author) / 25);
  // The factors are fame (1 for the first regular, 0.5 for the one at index 25), a rise to full
  // reach in the first 1.8 hours, and a decline towards a quarter. The first regular's post of 20
  // days ago has reach 0.625, so that a draw of 40 gives 25 likes.
  const reach = fame * Math.min(1, 0.4 + age / (3 * HOUR)) * (0.25 + 0.75 / (1 + age / (20 * DAY)));
  addLikes(story, post, Math.round(reach * random.int(12, 48)));

  const commenters = othersThan(story, post.author, Math.round(reach * random.int(1, 6)));
  // An exchange drawn twice counts once. The set is thus no longer than the list of commenters,
  // and each index below has one.
  const said = new Set(commenters.map(() => story.draw(exchanges[mood])));
  for (const [index, [text, reply]] of [...said].entries()) {
    const commenter = commenters[index]!;
    const comment = answer(story, post, commenter, worded(text, words));
    addLikes(story, comment, random.int(0, 2));
    if (reply === undefined || random.chance(0.3)) continue;
    // No words are passed here, so a placeholder in a reply would become "undefined".
    const replied = answer(story, comment, post.author, worded(`@${commenter.username} ${reply}`));
    const [third] = othersThan(story, commenter, 1);
    if (third !== post.author && random.chance(0.2))
      answer(story, replied, third!, worded(story.draw(asides)));
  }
}
