import { createPost, sharePlayer, type PostArgs } from '../../feed/postMutations.ts';
import { DAY, HOUR, MINUTE } from '../../base/durations.ts';
import { postVideo } from '../../pictures/pictureUrls.ts';
import { COMMUNITY_AGE } from './addPeople.ts';
import { debateComments, debateReplies, shortPraise } from './commentTexts.ts';
import { drafters, duel, rivals, type Cast, type Draft } from './drafts.ts';
import { quietMembers, regulars, type Person } from './people.ts';
import { asPostPicture, pictureOf, wordsAbout } from './pictures.ts';
import { debateText, LOST_PICTURE_TEXT, VIDEO_TEXT } from './postTexts.ts';
import { addLikes, addReactions, answer, othersThan, type Planned } from './reactions.ts';
import type { Story } from './Story.ts';
import { worded } from './wording.ts';

const EVERYDAY_POSTS = 560;

/** Members who never post or comment. So they get no likes and have no rank. */
const SILENT_MEMBERS = 6;

export function addPosts(story: Story, cast: Cast): void {
  const posts = Array.from({ length: EVERYDAY_POSTS }, (_, index) => {
    // Dozens of posts today, but only a few per week a year ago.
    const age = 4 * MINUTE + index * 9 * MINUTE + 0.98 * COMMUNITY_AGE * (index / EVERYDAY_POSTS) ** 3;
    const draft = story.draw(drafters)(story, cast);
    const post = publish(story, draft, story.favourite(regulars), story.now - Math.floor(age));
    addReactions(story, post, draft.mood, wordsAbout(draft.players));
    return post;
  });

  for (const member of quietMembers.slice(SILENT_MEMBERS)) {
    const comment = answer(story, story.favourite(posts), member, worded(story.draw(shortPraise)));
    addLikes(story, comment, story.random.int(1, 3));
  }
  addDebate(story, cast);
  addOddPosts(story);
}

function publish(story: Story, draft: Draft, author: Person, time: number): Planned {
  const [picture, ...further] = draft.scenes.map((scene) => pictureOf(story.services.db, scene));
  const friend = othersThan(story, author, 1, regulars.slice(0, 20))[0]!.username;
  const args: PostArgs = {
    ...worded(draft.text, { ...wordsAbout(draft.players), friend }),
    ...picture,
    carousel: further.map((next) => next.contentUrl!),
  };
  const { id, season } = draft.players[0]!;
  const row = story.at(time, author, (context) =>
    draft.sharesPlayer
      ? sharePlayer(context, { ...args, playerId: id, season })
      : createPost(context, { ...args, contentType: 'image', players: draft.players }),
  );
  return { row, time, author };
}

/** A post with more than one page of everything: 40 comments, 8 of them in one thread, and 31 likes. */
function addDebate(story: Story, cast: Cast): void {
  const host = regulars[0]!;
  const wingers = cast.stars.filter((player) => ['LW', 'RW'].includes(player.position));
  const players = rivals(story, { ...cast, stars: wingers }, 2);
  const post = publish(story, duel(debateText, players), host, story.now - 3 * HOUR);
  addLikes(story, post, 31);

  const guests = othersThan(story, host, debateComments.length);
  const comments = debateComments.map((text, index) => {
    const time = post.time + (index + 1) * 5 * MINUTE;
    const comment = answer(story, post, guests[index]!, worded(text, wordsAbout(players)), time);
    addLikes(story, comment, story.random.int(0, 5));
    return comment;
  });

  const opening = comments[0]!;
  const speakers = [1, 0, 1, 0, 1, 2, 3].map((guest) => guests[guest]!).concat(host);
  for (const [index, text] of debateReplies.entries()) {
    answer(story, opening, speakers[index]!, worded(text), opening.time + (index + 1) * 7 * MINUTE);
  }
}

/** A post with a video, and one whose picture no longer exists. */
function addOddPosts(story: Story): void {
  const lost = { url: '/files/lost.jpg', thumbUrl: '/files/lost.jpg', width: 1080, height: 1080 };
  const oddPosts = [
    { author: regulars[4]!, age: 5 * HOUR, contentType: 'video', text: VIDEO_TEXT, picture: postVideo },
    { author: regulars[17]!, age: 9 * DAY, contentType: 'image', text: LOST_PICTURE_TEXT, picture: lost },
  ];
  for (const { author, age, contentType, text, picture } of oddPosts) {
    const time = story.now - age;
    const args = { ...worded(text), ...asPostPicture(picture), contentType };
    const row = story.at(time, author, (context) => createPost(context, args));
    addLikes(story, { row, time, author }, contentType === 'video' ? 24 : 2);
  }
}
