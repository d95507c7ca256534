import type { ActivityList } from '../../api/generated/activity';
import { CommentsHeaderType, type Destination } from '../../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../../core/navigation/profileParams';
import { FeedNavigatorNodes, ProfileNavigatorNodes, SquadNavigatorNodes } from '../../core/navigation/routes';
import { stringTrimmer } from '../../core/text/format';
import { tr } from '../../i18n/tr';
import { isWebUrl } from '../../platform/files/fileNames';

interface EntryKind {
  /** Returns the text after the other user's name. */
  saying(entry: ActivityList): string;
  /** Returns the screens that a tap opens, with the top one last. */
  screens(entry: ActivityList): Destination[];
}

const MAX_QUOTE_LENGTH = 70;

const quoting = (verb: string, { text }: ActivityList) =>
  `${verb}: "${stringTrimmer(text, MAX_QUOTE_LENGTH)}"`;

function commented({ squadId, contentUrl }: ActivityList): string {
  if (!squadId) return tr('notification.comment');
  const isName = contentUrl && !isWebUrl(contentUrl);
  return tr('notification.commentSquad') + (isName ? ` - ${contentUrl}` : '');
}

const squad = (id: string, fantasy = false): Destination =>
  fantasy ? [SquadNavigatorNodes.FantasySquad, { id }] : [SquadNavigatorNodes.Squad, { squad: { id } }];

function comments(entry: ActivityList): Destination[] {
  const { playerId, playerSeason, squadId, fantasySquad } = entry;
  if (playerId)
    return [[FeedNavigatorNodes.PlayerComments, { player: { id: playerId, season: playerSeason ?? '' } }]];
  if (squadId) return [squad(squadId, fantasySquad), [FeedNavigatorNodes.SquadComments, { squadId }]];
  const postId = entry.rootPostId ?? entry.postId;
  return postId ? [[FeedNavigatorNodes.Comments, { postId, header: CommentsHeaderType.Large }]] : [];
}

/** How the list shows an entry, by its `actionType`. The server has no other types. */
const entryKinds = {
  like: { saying: (entry) => quoting(tr('notification.likedPost'), entry), screens: comments },
  comment: { saying: (entry) => quoting(commented(entry), entry), screens: comments },
  mention: { saying: (entry) => quoting(tr('notification.mentioned'), entry), screens: comments },
  follow: {
    saying: () => tr('notification.followingYou'),
    screens: ({ username }) => [
      [ProfileNavigatorNodes.UserByNameProfile, makeProfileParamsFromUsername(username)],
    ],
  },
  copySquad: {
    saying: ({ text }) => `${tr('notification.copy')} "${text}"`,
    screens: ({ squadId }) => (squadId ? [squad(squadId)] : []),
  },
  likeSquad: {
    saying: ({ text }) => `${tr('notification.likedSquad')} - ${text}`,
    screens: ({ squadId, fantasySquad }) => (squadId ? [squad(squadId, fantasySquad)] : []),
  },
} satisfies Record<string, EntryKind>;

export type EntryAction = keyof typeof entryKinds;

const byAction = new Map<string, EntryKind>(Object.entries(entryKinds));

/** Empty for a kind of entry that this version of the app doesn't know. */
export function entryText(entry: ActivityList): string {
  const kind = byAction.get(entry.actionType);
  return kind ? `@${entry.username} ${kind.saying(entry)}` : '';
}

/**
 * Returns the text, and apart from it the end, which must not contain links: the closing quote would become
 * part of a tag, and a tag or a name that was cut off would lead to a wrong one.
 */
export function entryPieces(entry: ActivityList): [linked: string, plain: string] {
  const text = entryText(entry);
  const wasCut = /^\S/.test(entry.text.slice(MAX_QUOTE_LENGTH));
  const end = text.search(wasCut ? /([#@]\S*\.{3})?"$/ : /"$/);
  return end < 0 ? [text, ''] : [text.slice(0, end), text.slice(end)];
}

export const entryScreens = (entry: ActivityList): Destination[] =>
  byAction.get(entry.actionType)?.screens(entry) ?? [];
