import type { Database } from '../base/Database.ts';
import { refuse } from '../graph/errors.ts';
import { thumbnailOf, type PostRow } from './posts.ts';

/** A post, squad or player's card that users can comment on and like. */
export interface Topic {
  /** The id of a post or a squad, or `playerTopicKey`. */
  key: string;
  /** Null for the game's own cards. */
  ownerId: string | null;
  name?: string;
  /** The ids that the app needs to open the topic, and its picture. */
  about: { rootPostId?: string; squadId?: string; playerId?: string; season?: string; picture?: string };
}

export function playerTopicKey({ season, id }: { season: string; id: string }): string {
  return `${season}_${id}`;
}

function postTopic(post: PostRow): Topic {
  return { key: post.id, ownerId: post.authorId, about: { rootPostId: post.id, picture: thumbnailOf(post) } };
}

function findSquadTopic(db: Database, key: string): Topic | undefined {
  const squad = db.get<{ ownerId: string; name: string }>(
    'SELECT authorId AS ownerId, name FROM squads WHERE id = :key',
    { key },
  );
  return squad && { key, ...squad, about: { squadId: key } };
}

export function squadTopic(db: Database, squadId: string): Topic {
  return findSquadTopic(db, squadId) ?? refuse('There is no such squad.', 'GONE');
}

function playerTopicByKey(db: Database, key: string): Topic {
  const { ownerId, ...about } =
    db.get<{ ownerId: string | null; playerId: string; season: string }>(
      "SELECT ownerId, id AS playerId, season FROM players WHERE season || '_' || id = :key",
      { key },
    ) ?? refuse('There is no such player.');
  return { key, ownerId, about };
}

export function playerTopic(db: Database, { playerId, season }: { playerId: string; season: string }): Topic {
  return playerTopicByKey(db, playerTopicKey({ season, id: playerId }));
}

/** Returns the topic of a post or comment. A post is its own topic, and a comment has that of its thread. */
export function topicOf(db: Database, post: PostRow): Topic {
  const key = post.topic;
  if (key === null) return postTopic(post);
  const root = db.get<PostRow>('SELECT * FROM posts WHERE id = :key', { key });
  return root ? postTopic(root) : (findSquadTopic(db, key) ?? playerTopicByKey(db, key));
}
