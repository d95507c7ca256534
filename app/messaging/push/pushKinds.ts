import type { ActionKind } from '../../accounts/permissions';
import type { Destination } from '../../core/navigation/navigate';
import { DomainNavigatorNodes, RootNavigatorNodes } from '../../core/navigation/routes';
import type { CacheStore } from '../../core/stores/CacheStore';
import { chat, custom, type Ids, player, post, squad, user } from './destinations';

interface PushKind {
  /** Returns the screen that a tap on the notification opens. */
  opens(ids: Ids, platform: string): Destination;
  /** The permission that the screen needs. A user without it gets a message instead. */
  needsPermission?: ActionKind;
  /** The counters that rise when the push arrives, so that screens refetch. */
  refreshes?: readonly Extract<keyof CacheStore, `refresh${string}`>[];
  /** Goes to the chat store, which shows a notification only if that chat isn't open. */
  toChat?: boolean;
}

/** What a push does, by the `type` in its data. The server has no other types. */
const pushKinds = {
  like: { opens: post, refreshes: ['refreshProfile'] },
  comment: { opens: post },
  post: { opens: post },
  sharePlayer: { opens: post },
  shareSquad: { opens: post },
  follow: { opens: user, refreshes: ['refreshProfile', 'refreshProfiles'] },
  copySquad: { opens: user, refreshes: ['refreshProfiles'] },
  squad: { opens: squad },
  player: { opens: player },
  playerComment: { opens: player },
  message: { opens: chat, needsPermission: 'comment', toChat: true },
  feed: { opens: () => [DomainNavigatorNodes.Feed] },
  search: { opens: () => [DomainNavigatorNodes.Search] },
  squadsList: { opens: () => [DomainNavigatorNodes.Squad] },
  profile: { opens: () => [DomainNavigatorNodes.Profile] },
  editor: { opens: () => [RootNavigatorNodes.Editor] },
  custom: { opens: custom },
} satisfies Record<string, PushKind>;

export type PushType = keyof typeof pushKinds;

const byType = new Map<string | undefined, PushKind>(Object.entries(pushKinds));

/** Undefined for a type that this version of the app doesn't know. */
export const pushKind = ({ type }: Ids): PushKind | undefined => byType.get(type);
