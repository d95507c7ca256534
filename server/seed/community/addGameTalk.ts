import { notify } from '../../activity/notify.ts';
import { addComment } from '../../feed/commentMutations.ts';
import { shareSquad } from '../../feed/postMutations.ts';
import { playerTopic, squadTopic } from '../../feed/topics.ts';
import { DAY } from '../../base/durations.ts';
import { likePlayer, likeSquad } from '../../likes/likeMutations.ts';
import { exchanges } from './commentTexts.ts';
import type { Cast } from './drafts.ts';
import { people, regulars } from './people.ts';
import { lineupScene, pictureOf, startersOf, wordsAbout, type SquadToShow } from './pictures.ts';
import { squadTexts } from './postTexts.ts';
import { addReactions, answer, othersThan } from './reactions.ts';
import type { Story } from './Story.ts';
import { worded } from './wording.ts';

const SHARED_SQUADS = 40;
const DISCUSSED_PLAYERS = 80;

export function addSquadTalk(story: Story): void {
  const { random, services } = story;
  const squads = services.db.all<SquadToShow>('SELECT * FROM squads ORDER BY updated DESC, rowid');
  for (const [index, squad] of squads.entries()) {
    const author = people.find((person) => person.id === squad.authorId)!;
    const later = () => story.soonAfter(squad.updated);

    for (const fan of othersThan(story, author, random.int(0, 9), people)) {
      story.at(later(), fan, (context) => likeSquad(context, squad.id));
    }
    for (const copier of othersThan(story, author, Math.min(squad.copiesCount, 2))) {
      story.at(later(), copier, (context) =>
        notify(context, { to: author.id, action: 'copySquad', text: squad.name, squadId: squad.id }),
      );
    }
    for (const critic of othersThan(story, author, random.int(0, 2))) {
      const [text, reply] = story.draw(exchanges.squad);
      const time = later();
      const row = story.at(time, critic, (context) =>
        addComment(context, squadTopic(context.db, squad.id), worded(text)),
      );
      if (reply !== undefined) answer(story, { row, time, author: critic }, author, worded(reply));
    }
    if (index < SHARED_SQUADS && regulars.includes(author)) share(story, squad);
  }
}

function share(story: Story, squad: SquadToShow): void {
  const { db } = story.services;
  const starters = startersOf(db, squad);
  const author = regulars.find((person) => person.id === squad.authorId)!;
  const words = {
    ...wordsAbout(starters.toSorted((a, b) => b.rating - a.rating)),
    squad: squad.name,
    friend: othersThan(story, author, 1)[0]!.username,
  };
  const args = { ...worded(story.draw(squadTexts), words), ...pictureOf(db, lineupScene(squad, starters)) };
  const time = story.soonAfter(squad.updated);
  const row = story.at(time, author, (context) => shareSquad(context, { ...args, squadId: squad.id }));
  addReactions(story, { row, time, author }, 'squad', words);
}

export function addPlayerTalk(story: Story, { stars }: Cast): void {
  const { random } = story;
  for (const [index, player] of stars.entries()) {
    const card = { playerId: player.id, season: player.season };
    const sometime = () =>
      story.now - Math.floor(random.next() * Math.min(30 * DAY, story.now - player.addedOn));

    for (const fan of random.sample(people, random.int(0, Math.ceil(300 / (index + 10))))) {
      story.at(sometime(), fan, (context) => likePlayer(context, card));
    }
    if (index >= DISCUSSED_PLAYERS) continue;
    for (const critic of random.sample(regulars, random.int(1, 3))) {
      const writing = worded(story.draw(exchanges.player)[0], wordsAbout([player]));
      story.at(sometime(), critic, (context) => addComment(context, playerTopic(context.db, card), writing));
    }
  }
}
