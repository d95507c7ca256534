import type { Random } from '../../base/Random.ts';
import { DAY } from '../../base/durations.ts';
import { achievementBadge } from '../../pictures/pictureUrls.ts';
import type { Services } from '../../Services.ts';
import { addAchievement } from '../../standings/achievements.ts';
import { openContest } from '../../standings/contests.ts';
import { updateStandings } from '../../standings/updateStandings.ts';
import { toggleFollow } from '../../users/follows.ts';
import { addChats } from './addChats.ts';
import { addPlayerTalk, addSquadTalk } from './addGameTalk.ts';
import { COMMUNITY_AGE } from './addPeople.ts';
import { addPosts } from './addPosts.ts';
import { readCast } from './drafts.ts';
import { people, regulars } from './people.ts';
import { Story } from './Story.ts';

/** In days from today. */
const events = [
  { id: 'card_clash', text: 'Card Clash', from: -10, to: 20 },
  { id: 'derby_days', text: 'Derby Days', from: -50, to: -30 },
];

const promotedTags = ['cardclash'];
const UNREAD_ENTRIES = 7;

/** A year of posts, likes, follows and chats. Needs the people, players and squads in the database. */
export function addCommunity(services: Services, random: Random): void {
  const { db } = services;
  const story = new Story(services, random);
  const { now } = story;
  for (const { id, text, from, to } of events) {
    openContest(db, { id, text, starts: now + from * DAY, ends: now + to * DAY });
  }
  for (const text of promotedTags) db.run('INSERT INTO tags (text, "order") VALUES (:text, 1)', { text });

  const cast = readCast(story);
  addFollows(story);
  addPosts(story, cast);
  addSquadTalk(story);
  addPlayerTalk(story, cast);
  addChats(story, cast);
  story.play();

  addGameAchievements(story);
  db.run(
    `UPDATE activity SET unread = 0 WHERE number NOT IN (
       SELECT activity.number FROM users JOIN activity ON activity.number IN (
         SELECT number FROM activity WHERE receiverId = users.id ORDER BY time DESC LIMIT :unreadEntries))`,
    { unreadEntries: UNREAD_ENTRIES },
  );
  updateStandings(db, now);
}

function addFollows(story: Story): void {
  const { random } = story;
  for (const person of people) {
    const followCount = regulars.includes(person) ? random.int(14, 40) : random.int(4, 14);
    const idols = new Set(Array.from({ length: followCount }, () => story.favourite(regulars)));
    idols.delete(person);
    for (const idol of idols) {
      const time = story.now - Math.floor(COMMUNITY_AGE * random.next() ** 2);
      story.at(time, person, (context) => toggleFollow(context, idol.id));
    }
  }
}

/** The achievements that the standings don't award automatically. */
function addGameAchievements({ services: { db }, random, now }: Story): void {
  for (const [index, { id: userId }] of regulars.entries()) {
    const honours = [
      { type: 'wl', description: 'kovira', rank: Math.min(112, random.int(1, 20) + index * 3) },
      { type: 'wl', description: 'squad', rank: random.int(98, 112) },
      { type: 'sb', description: '', rank: random.int(101, 112) },
      { type: 'rivals', description: `Division ${1 + (index % 10)}`, division: 1 + (index % 10) },
      { type: 'rivals', description: 'Summer festival finalist', image: achievementBadge('summer') },
      { type: 'rivals', description: 'Featured creator', image: achievementBadge('creator') },
      { type: 'rivals', description: 'Quiz champion', image: achievementBadge('quiz') },
    ];
    for (const honour of random.sample(honours, index < 6 ? 5 : random.int(0, 3))) {
      addAchievement(db, { userId, created: now - random.int(2, 200) * DAY, ...honour });
    }
  }
}
