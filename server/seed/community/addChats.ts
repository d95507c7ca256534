import { conversationWith, markRead } from '../../chat/conversations.ts';
import {
  playerMessage,
  postMessage,
  sendMessage,
  squadMessage,
  textMessage,
  type Message,
} from '../../chat/messageMutations.ts';
import type { Context } from '../../graph/Context.ts';
import { MINUTE } from '../../base/durations.ts';
import type { Player } from '../../players/players.ts';
import { chatScripts, type Line } from './chatScripts.ts';
import type { Cast } from './drafts.ts';
import { regulars } from './people.ts';
import { lineupScene, pictureOf, sceneCard, startersOf, type SquadToShow } from './pictures.ts';
import type { Story } from './Story.ts';

const BETWEEN_MESSAGES = 2 * MINUTE;

export function addChats(story: Story, { stars }: Cast): void {
  for (const { between, endedMinutesAgo, turns, unread } of chatScripts) {
    const pair = between.map((username) => regulars.find((person) => person.username === username)!);
    const ids = pair.map((person) => person.id);
    const read = (context: Context) => markRead(context, conversationWith(context, ids));
    const star = story.favourite(stars);

    let time = story.now - endedMinutesAgo * MINUTE - turns.flat().length * BETWEEN_MESSAGES;
    for (const [index, turn] of turns.entries()) {
      const speaker = pair[index % 2]!;
      for (const line of [turn].flat()) {
        time += BETWEEN_MESSAGES;
        story.at(time, speaker, (context) => {
          sendMessage(context, conversationWith(context, ids), compose(context, line, ids, star));
          read(context);
        });
      }
    }
    if (!unread) story.at(time + MINUTE, pair[turns.length % 2]!, read);
  }
}

function compose(context: Context, line: Line, members: string[], star: Player): Message {
  const { db, caller } = context;
  if (typeof line === 'string') return textMessage(context, { text: line });
  if (line.share === 'player') {
    const { contentUrl } = pictureOf(db, { kind: 'card', card: sceneCard(star) });
    return playerMessage(context, { playerId: star.id, season: star.season, contentUrl });
  }
  if (line.share === 'squad') {
    const squad = db.get<SquadToShow>(
      'SELECT * FROM squads ORDER BY authorId = :me DESC, fantasy, rating DESC',
      {
        me: caller.id,
      },
    )!;
    const { contentUrl } = pictureOf(db, lineupScene(squad, startersOf(db, squad)));
    return squadMessage(context, { squadId: squad.id, contentUrl });
  }
  const post = db.get<{ id: string }>(
    `SELECT id FROM posts JOIN post_tags ON postId = id AND tag = 'carddesign'
     WHERE authorId NOT IN (SELECT value FROM json_each(:members)) ORDER BY posts.created DESC`,
    { members: JSON.stringify(members) },
  )!;
  return postMessage(context, { postId: post.id });
}
