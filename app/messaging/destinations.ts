import { CommentsHeaderType, type RouteParams } from '../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../core/navigation/profileParams';
import {
  ChatNavigatorNodes,
  DomainNavigatorNodes,
  FeedNavigatorNodes,
  ProfileNavigatorNodes,
  RootNavigatorNodes,
  type RouteName,
  SquadNavigatorNodes,
} from '../core/navigation/routes';
import { NotificationType } from '../core/NotificationType';

type Ids = Partial<Record<string, string>>;

export type Destination = { [Name in RouteName]: { name: Name; params?: RouteParams[Name] } }[RouteName];

const post = ({ postId = '' }: Ids): Destination => ({
  name: FeedNavigatorNodes.Comments,
  params: { postId, header: CommentsHeaderType.Large },
});

const squad = ({ squadId = '' }: Ids): Destination => ({
  name: SquadNavigatorNodes.Squad,
  params: { squad: { id: squadId } },
});

const player = ({ playerId = '', season }: Ids, platform: string): Destination => ({
  name: SquadNavigatorNodes.PlayerDetails,
  params: { fullname: '', id: playerId, season, platform },
});

const user = ({ executorUsername = '' }: Ids): Destination => ({
  name: ProfileNavigatorNodes.UserByNameProfile,
  params: makeProfileParamsFromUsername(executorUsername),
});

const chat = ({ conversationId, author }: Ids): Destination =>
  conversationId
    ? { name: ChatNavigatorNodes.Messages, params: { conversation: { id: conversationId, title: author } } }
    : { name: ChatNavigatorNodes.Conversations };

function custom({ screen, params }: Ids): Destination | undefined {
  return screen ? ({ name: screen, params: params ? JSON.parse(params) : {} } as Destination) : undefined;
}

const byType = new Map<string | undefined, (ids: Ids, platform: string) => Destination | undefined>([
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
  [NotificationType.Search, () => ({ name: DomainNavigatorNodes.Search })],
  [NotificationType.Feed, () => ({ name: DomainNavigatorNodes.Feed })],
  [NotificationType.SquadsList, () => ({ name: DomainNavigatorNodes.Squad })],
  [NotificationType.Profile, () => ({ name: DomainNavigatorNodes.Profile })],
  [NotificationType.Editor, () => ({ name: RootNavigatorNodes.Editor })],
  [NotificationType.Custom, custom],
]);

/** Throws when a custom message carries parameters that are no JSON. */
export function notificationDestination(data: Ids, platform: string): Destination | undefined {
  return byType.get(data.type)?.(data, platform);
}

export function linkDestination(url: string, platform: string): Destination | undefined {
  const pairs = [...url.matchAll(/[?&]([^=#&]+)=([^&#]*)/g)];
  const ids: Ids = Object.fromEntries(pairs.map(([, key, value]) => [key, value]));
  if (ids.squadId !== undefined) return squad(ids);
  if (ids.playerId !== undefined) return player(ids, platform);
  return ids.postId === undefined ? undefined : post(ids);
}
