/*
 * Turns the data of a notification or the query of a link into a destination: a route name with
 * its parameters. Notifications are looked up by type in a map of small builders, while links are
 * matched by which id they carry. Both share the builders for posts, squads and players. Custom
 * notifications name their own screen, so their parameters are checked before use.
 */
import { CommentsHeaderType, type Destination } from '../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../core/navigation/profileParams';
import {
  ChatNavigatorNodes,
  DomainNavigatorNodes,
  FeedNavigatorNodes,
  ProfileNavigatorNodes,
  RootNavigatorNodes,
  SquadNavigatorNodes,
} from '../core/navigation/routes';
import { NotificationType } from '../core/NotificationType';
import { missingParams } from './neededParams';

type Ids = Partial<Record<string, string>>;

/**
 * A missing id becomes an empty string here and in the builders below, so they return a
 * destination instead of failing.
 */
const post = ({ postId = '' }: Ids): Destination => [
  FeedNavigatorNodes.Comments,
  { postId, header: CommentsHeaderType.Large },
];

const squad = ({ squadId = '' }: Ids): Destination => [SquadNavigatorNodes.Squad, { squad: { id: squadId } }];

const player = ({ playerId = '', season }: Ids, platform: string): Destination => [
  SquadNavigatorNodes.PlayerDetails,
  { fullname: '', id: playerId, season, platform },
];

const user = ({ executorUsername = '' }: Ids): Destination => [
  ProfileNavigatorNodes.UserByNameProfile,
  makeProfileParamsFromUsername(executorUsername),
];

/**
 * An empty id counts as missing too, and then the list of conversations opens.
 */
const chat = ({ conversationId, author }: Ids): Destination =>
  conversationId
    ? [ChatNavigatorNodes.Messages, { conversation: { id: conversationId, title: author } }]
    : [ChatNavigatorNodes.Conversations];

function custom({ screen, params }: Ids): Destination {
  // Absent or empty parameters count as an empty record, which suits a screen that needs none.
  // Broken JSON throws here.
  const record: unknown = params ? JSON.parse(params) : {};
  // `typeof` also gives "object" for null and arrays, so both need their own check.
  if (typeof record !== 'object' || record === null || Array.isArray(record))
    throw new Error(`These parameters are no record: ${params}`);
  if (!screen) throw new Error('The notification names no screen');
  const missing = missingParams(screen, record);
  if (missing.length > 0) throw new Error(`The screen "${screen}" needs ${missing.join(', ')}`);
  // The cast is needed because the types can't know a screen named at runtime. The checks above
  // cover missing parameters, not their types or whether the screen exists.
  return [screen, record] as Destination;
}

/**
 * A map, unlike a plain object, has no inherited keys, so a type such as `constructor` finds
 * nothing.
 */
const byType = new Map<string | undefined, (ids: Ids, platform: string) => Destination>([
  [NotificationType.Follow, user],
  [NotificationType.CopySquad, user],
  [NotificationType.Comment, post],
  [NotificationType.Post, post],
  [NotificationType.Like, post],
  [NotificationType.SharePlayer, post],
  [NotificationType.ShareSquad, post],
  [NotificationType.PlayerComment, player],
  [NotificationType.Player, player],
  [NotificationType.Squad, squad],
  [NotificationType.Message, chat],
  [NotificationType.Search, () => [DomainNavigatorNodes.Search]],
  [NotificationType.Feed, () => [DomainNavigatorNodes.Feed]],
  [NotificationType.SquadsList, () => [DomainNavigatorNodes.Squad]],
  [NotificationType.Profile, () => [DomainNavigatorNodes.Profile]],
  [NotificationType.Editor, () => [RootNavigatorNodes.Editor]],
  [NotificationType.Custom, custom],
]);

/** Throws when a custom message names no screen, or lacks what that screen needs. */
export function notificationDestination(data: Ids, platform: string): Destination | undefined {
  return byType.get(data.type)?.(data, platform);
}

export function linkDestination(url: string, platform: string): Destination | undefined {
  // A value ends at the next `&` or `#`, so `?postId=p#top` gives `p`.
  const pairs = [...url.matchAll(/[?&]([^=#&]+)=([^&#]*)/g)];
  // For repeated keys the last value wins: `postId=old&postId=p` gives `p`.
  const ids: Ids = Object.fromEntries(pairs.map(([, key, value]) => [key, value]));
  // The order decides when a link has several ids: squad, then player, then post.
  if (ids.squadId !== undefined) return squad(ids);
  if (ids.playerId !== undefined) return player(ids, platform);
  return ids.postId === undefined ? undefined : post(ids);
}
