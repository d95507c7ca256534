import { COMMENT } from '../../app/api/documents/comments.ts';
import { POST_DETAILS } from '../../app/api/documents/feed.ts';
import { LIKE, POST_V4 } from '../../app/api/documents/posts.ts';
import { FOLLOW } from '../../app/api/documents/relations.ts';
import { CREATE_SQUAD } from '../../app/api/documents/squads.ts';
import { USER_DETAILS_BY_ID_QUERY } from '../../app/api/documents/users.ts';
import type { POST_V4_Variables } from '../../app/api/generated/posts.ts';
import type { PushMessage } from '../../app/platform/backend/protocol.ts';
import { Random } from '../base/Random.ts';
import { addPlayer, type NewPlayer } from '../players/players.ts';
import { inventFootballers } from '../seed/game/footballers.ts';
import { cardsOfSeason } from '../seed/game/seasonCards.ts';
import type { TestServer } from './testServer.ts';
import type { TestUser } from './TestUser.ts';

/** The `created` that some mutations of the app send. */
export const created = '2019-01-01T00:00:00.000Z';

export const idsOf = (records: { id: string }[] | undefined) => records?.map((record) => record.id);
export const textsOf = (records: { text: string }[]) => records.map((record) => record.text);

/** Adds verified users with these names. */
export async function addUsers<const Names extends string[]>(server: TestServer, ...names: Names) {
  const users: TestUser[] = [];
  for (const name of names) users.push(await server.addUser('verified', name));
  return users as { [Index in keyof Names]: TestUser };
}

export async function post(author: TestUser, text: string, more: Partial<POST_V4_Variables> = {}) {
  const picture = {
    contentType: 'image',
    contentUrl: '/pictures/large.jpg',
    thumbUrl: '/pictures/small.jpg',
  };
  const variables = { text, ...picture, created, info: { appVersion: '1.0.0 (1)' }, ...more };
  return (await author.ask(POST_V4, variables)).post.id;
}

export async function comment(author: TestUser, postId: string, text: string) {
  return (await author.ask(COMMENT, { postId, text })).createComment.id;
}

export async function like(user: TestUser, postId: string) {
  return (await user.ask(LIKE, { postId, created })).likePost;
}

export async function follow(user: TestUser, other: { id: string }) {
  return (await user.ask(FOLLOW, { userId: other.id, created })).follow;
}

export async function postAsSeenBy(user: TestUser, postId: string) {
  return (await user.ask(POST_DETAILS, { postId })).post[0];
}

export async function profileAsSeenBy(user: TestUser, { id }: TestUser) {
  return (await user.ask(USER_DETAILS_BY_ID_QUERY, { id })).user;
}

export async function saveEmptySquad(author: TestUser, name: string) {
  return (await author.ask(CREATE_SQUAD, { name, formation: '433', cards: [], updated: created })).createSquad
    .id;
}

let sampleCard: NewPlayer | undefined;

/** Adds a player's card. Returns the variables by which queries find it. */
export function addCard(
  { services }: Pick<TestServer, 'services'>,
  card: Partial<NewPlayer> & { id: string },
) {
  const random = new Random('card');
  sampleCard ??= cardsOfSeason(random, inventFootballers(random), '25', Date.now())[0]!;
  const player = { ...sampleCard, ...card };
  addPlayer(services.db, player, services.clock.now());
  return { playerId: player.id, season: player.season };
}

/** Returns a list to which every push for this user is added. If it stays empty, none was sent. */
export function pushesTo({ services }: TestServer, user: TestUser): PushMessage[] {
  const pushes: PushMessage[] = [];
  services.push.subscribe(user.id, (push) => pushes.push(push));
  return pushes;
}
