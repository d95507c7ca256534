/*
 * Builds destinations, pairs of route name and parameters, from the string data of a push or a
 * link. The builders for known kinds fill in missing ids and don't check them. The custom builder
 * takes the screen from the data itself and throws unless the parameters are complete. Links have
 * no type, so the ids they carry choose the builder.
 */
import { CommentsHeaderType, type Destination } from '../../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../../core/navigation/profileParams';
import {
  ChatNavigatorNodes,
  FeedNavigatorNodes,
  ProfileNavigatorNodes,
  SquadNavigatorNodes,
} from '../../core/navigation/routes';
import { missingParams } from './neededParams';

/** The data of a push, or the query parameters of a link. */
export type Ids = Partial<Record<string, string>>;

export const post = ({ postId = '' }: Ids): Destination => [
  FeedNavigatorNodes.Comments,
  { postId, header: CommentsHeaderType.Large },
];

export const squad = ({ squadId = '' }: Ids): Destination => [
  SquadNavigatorNodes.Squad,
  { squad: { id: squadId } },
];

export const player = ({ playerId = '', season }: Ids, platform: string): Destination => [
  SquadNavigatorNodes.PlayerDetails,
  { fullname: '', id: playerId, season, platform },
];

export const user = ({ executorUsername = '' }: Ids): Destination => [
  ProfileNavigatorNodes.UserByNameProfile,
  makeProfileParamsFromUsername(executorUsername),
];

/**
 * An empty `conversationId` is treated like a missing one and leads to the list.
 */
export const chat = ({ conversationId, author }: Ids): Destination =>
  conversationId
    ? [ChatNavigatorNodes.Messages, { conversation: { id: conversationId, title: author } }]
    : [ChatNavigatorNodes.Conversations];

/** Returns any screen that a push names. Throws if the name or a needed parameter is missing. */
export function custom({ screen, params }: Ids): Destination {
  const record: unknown = params ? JSON.parse(params) : {};
  // JSON such as `null` or `["totw"]` parses without an error, yet holds no named parameters.
  if (typeof record !== 'object' || record === null || Array.isArray(record))
    throw new Error(`The parameters are not an object: ${params}`);
  if (!screen) throw new Error('The notification names no screen');
  const missing = missingParams(screen, record);
  if (missing.length > 0) throw new Error(`The screen "${screen}" needs ${missing.join(', ')}`);
  // The check above finds missing parameters, but neither wrong types nor unknown screen names.
  // The cast lets those through.
  return [screen, record] as Destination;
}

export function linkDestination(url: string, platform: string): Destination | undefined {
  const pairs = [...url.matchAll(/[?&]([^=#&]+)=([^&#]*)/g)];
  // Later pairs overwrite earlier ones, so the last of several equal keys counts.
  const ids: Ids = Object.fromEntries(pairs.map(([, key, value]) => [key, value]));
  // A link with several ids opens the squad first, then the player, then the post.
  if (ids.squadId !== undefined) return squad(ids);
  if (ids.playerId !== undefined) return player(ids, platform);
  return ids.postId === undefined ? undefined : post(ids);
}
