import { Random } from '../base/Random.ts';
import { DAY } from '../base/durations.ts';
import { addPlayer } from '../players/players.ts';
import type { Services } from '../Services.ts';
import { updateStandings, turnPeriods } from '../standings/updateStandings.ts';
import { people } from '../seed/community/people.ts';
import { inventFootballers } from '../seed/game/footballers.ts';
import { cardsOfSeason } from '../seed/game/seasonCards.ts';

export interface CrowdSize {
  users: number;
  posts: number;
  likes: number;
  players: number;
}

/** The user who sends the queries. The counts of follows and chats don't grow with the crowd. */
export const reader = { id: 'user-0', follows: 150, chats: 30 };

/** The queries read the comments of this post and the messages of this chat. Both grow with the crowd. */
export const BUSY_POST = 'post-0';
export const BUSY_CHAT = 'chat-1';

const postContent = JSON.stringify({
  contentType: 'image',
  url: '/pictures/posts/1.jpg',
  thumbUrl: '/pictures/posts/thumb/1.jpg',
  width: 1080,
  height: 1080,
});

/** Writes rows directly into the tables. Triggers update the counts. */
export function fillCrowd(services: Services, size: CrowdSize): void {
  const { db, clock } = services;
  const random = new Random('crowd');
  const now = clock.now();
  // Few records get most likes, comments and follows, so some lists are long.
  const skewed = (count: number) => Math.floor(random.next() ** 2 * count);
  const anyUser = () => `user-${random.int(0, size.users - 1)}`;
  const postTime = (post: number) => now - DAY - Math.floor((post / size.posts) * 300 * DAY);
  const authors = Array.from({ length: size.posts }, () => `user-${skewed(size.users)}`);

  function addUsers() {
    for (let number = 0; number < size.users; number++) {
      const { username, name } = people[number % people.length]!;
      const avatarPath = `/pictures/avatars/m${number % 200}.jpg`;
      db.insert('users', {
        id: `user-${number}`,
        number,
        username: username + number,
        name,
        avatarPath,
        created: now,
      });
    }
    for (let number = 0; number < size.users; number++) {
      for (let count = 1; count <= (number === 0 ? reader.follows : 20); count++) {
        db.run('INSERT OR IGNORE INTO follows VALUES (:follower, :followed)', {
          follower: `user-${number}`,
          followed: `user-${number === 0 ? count * 5 : skewed(size.users)}`,
        });
      }
    }
  }

  function addPlayers() {
    for (let added = 0; added < size.players;) {
      for (const card of cardsOfSeason(random, inventFootballers(random), '25', now)) {
        if (added < size.players) addPlayer(db, { ...card, id: String(added++) }, now);
      }
    }
  }

  function addPosts() {
    for (let post = size.posts - 1; post >= 0; post--) {
      const [id, created] = [`post-${post}`, postTime(post)];
      const text = 'Spent the whole evening on this one. Worth it? #carddesign';
      db.insert('posts', { id, kind: 'post', authorId: authors[post], text, created, content: postContent });
      const playerId = String(skewed(size.players));
      db.insert('post_players', { postId: id, season: '25', playerId, tagged: true, position: 0 });
    }
  }

  function addComments() {
    for (let comment = 0; comment < size.posts / 2; comment++) {
      const post = skewed(size.posts);
      const shared = {
        kind: 'comment',
        text: 'Love this',
        topic: `post-${post}`,
        created: postTime(post) + comment,
      };
      db.insert('posts', {
        id: `comment-${comment}`,
        authorId: anyUser(),
        parentId: shared.topic,
        ...shared,
      });
      db.insert('posts', {
        id: `reply-${comment}`,
        authorId: anyUser(),
        parentId: `comment-${comment}`,
        ...shared,
      });
    }
  }

  function addLikes() {
    const counts = new Uint32Array(size.posts);
    for (let like = 0; like < size.likes; like++) counts[skewed(size.posts)]!++;
    for (const [post, count] of counts.entries()) {
      db.run(
        `INSERT INTO likes SELECT :subject, id, nullif(:author, id), :created FROM users
         WHERE number >= :first ORDER BY number LIMIT :count`,
        {
          subject: `post-${post}`,
          author: authors[post],
          created: postTime(post) + DAY,
          first: random.int(0, Math.max(0, size.users - count)),
          count,
        },
      );
    }
  }

  function addChats() {
    for (let chat = 1; chat < size.users; chat++) {
      const conversationId = `chat-${chat}`;
      const members = [chat <= reader.chats ? reader.id : `user-${chat - 1}`, `user-${chat}`];
      db.insert('conversations', { id: conversationId, memberIds: JSON.stringify(members.toSorted()) });
      for (const userId of members) db.insert('conversation_members', { conversationId, userId });
      for (let message = 0; message < (conversationId === BUSY_CHAT ? size.users / 2 : 4); message++) {
        db.insert('posts', {
          id: `message-${chat}-${message}`,
          kind: 'message',
          authorId: members[message % 2],
          text: 'Sunday evening, bring ideas',
          created: now - DAY + message,
          conversationId,
        });
      }
    }
  }

  turnPeriods(db, now);
  for (const step of [addUsers, addPlayers, addPosts, addComments, addLikes, addChats]) db.transaction(step);
  updateStandings(db, now);
}
