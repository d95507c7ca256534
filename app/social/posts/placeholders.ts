import { ApiClient } from '../../api/ApiClient';
import { UserDetailsFragment } from '../../api/documents/userFragments';
import type { MessageList } from '../../api/generated/chatFragments';
import type { CommentList } from '../../api/generated/postFragments';
import type { SquadDetails } from '../../api/generated/squadFragments';
import type { UserDetails, UserList } from '../../api/generated/userFragments';
import { rootStore } from '../../core/rootStore';

// Placeholder records for optimistic responses.

function emptyDateTime(now = false) {
  return { __typename: '_Neo4jDateTime' as const, formatted: now ? new Date().toISOString() : '' };
}

type Profile = UserList & Pick<UserDetails, 'created'> & { nodeRank: number };

/** The user's record. It includes cached fields, because an empty one would remove the avatar. */
export function currentProfile(): Profile {
  const { uid, username } = rootStore.auth;
  const blank: Profile = {
    __typename: 'User',
    id: uid ?? '',
    username: username ?? '',
    name: '',
    avatarPath: '',
    meFollowingUser: false,
    currentUser: true,
    nodeRank: 0,
    inAppRank: 113,
    dailyNodeRank: 0,
    weeklyNodeRank: 0,
    monthlyNodeRank: 0,
    summerNodeRank: 0,
    activeBadges: [],
    created: emptyDateTime(),
  };
  if (!uid) return blank;
  const cached = ApiClient.cache.readFragment({
    id: uid,
    fragment: UserDetailsFragment,
    fragmentName: 'UserDetails',
    returnPartialData: true,
  });
  const known = Object.entries(cached ?? {}).filter(([field]) => field in blank);
  return { ...blank, ...Object.fromEntries(known) };
}

function emptyPlayer(fullname = '') {
  return { __typename: 'Player' as const, id: '', fullname, season: '21' };
}

export function emptySquad(
  id = '',
  name = '',
): Omit<SquadDetails, 'rewards' | 'packs'> & { nodeRank: number } {
  return {
    __typename: 'Squad',
    id,
    name,
    nodeRank: 0,
    copiesCount: 0,
    psPrice: 0,
    pcPrice: 0,
    xboxPrice: 0,
    chemistry: 0,
    rating: 0,
    commentsCount: 0,
    likesCount: 0,
    mySquad: false,
    meLikes: false,
    newChemistry: true,
    formation: '',
    managerNation: '0',
    managerLeague: '0',
    updated: emptyDateTime(),
    author: currentProfile(),
    cards: [],
    comments: [],
    topUserLikes: [],
    friendLikes: [],
  };
}

function emptyContent(url: string, id = ''): NonNullable<MessageList['content']> {
  const shared = () => ({
    __typename: 'Content' as const,
    contentType: 'image',
    squad: emptySquad(),
    player: emptyPlayer(),
  });
  const author = { __typename: 'User' as const, id: '', username: '' };
  return { ...shared(), id, url, repost: { __typename: 'Post', author, content: shared() } };
}

export const NEW_MESSAGE_ID = '__NEW_MESSAGE__';
let messagesWritten = 0;

export function emptyMessageModel(url: string, text: string): MessageList {
  const id = `${NEW_MESSAGE_ID}${++messagesWritten}`;
  return {
    __typename: 'Post',
    id,
    text,
    created: emptyDateTime(true),
    messageAuthor: currentProfile(),
    content: emptyContent(url, `${id}_content`),
  };
}

const NEW_COMMENT_ID = '_NEW_ID';
let commentsWritten = 0;

/** Whether this comment or message is still being sent. Until then nothing can be done with it. */
export const isBeingSent = ({ id }: { id: string }) =>
  id.startsWith(NEW_COMMENT_ID) || id.startsWith(NEW_MESSAGE_ID);

export function createCommentResponse(text: string): CommentList {
  return {
    __typename: 'Post',
    // Numbered, or two comments that are being sent would be one record and both show the later text.
    id: `${NEW_COMMENT_ID}${++commentsWritten}`,
    text: text.trim(),
    created: emptyDateTime(true),
    author: currentProfile(),
    lastComments: [],
    commentsCount: 0,
    likesCount: 0,
    myPost: true,
    meLikes: false,
  };
}
