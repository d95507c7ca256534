import type { ApolloCache, Reference } from '@apollo/client';

import { dropCachedRecord, updateCachedLists } from '../../api/cacheUpdates';
import { USER_POSTS, userPostsBatchSize } from '../../api/documents/feed';
import { DELETE_POST } from '../../api/documents/posts';
import { BLOCK_USER, UNBLOCK_USER } from '../../api/documents/relations';
import { CURRENT_USER_QUERY } from '../../api/documents/users';
import { rootStore } from '../../core/rootStore';
import { commentsRequest, type CommentTopic } from '../comments/commentTopics';
import { followingRequest, forYouRequest, makeFeedVariables } from './feedRequests';
import { parseText } from './postText';

export interface NewPost {
  text: string;
  contentUrl: string;
  thumbUrl: string;
  width: number;
  height: number;
  appVersion: string;
  contentType?: string;
  squadId?: string;
  playerId?: string;
  season?: string;
  assets?: string[];
  templateId?: string;
  carousel?: string[];
  players?: readonly { id: string; season: string }[];
}

/** Serves all three documents that create a post; each takes what it declares. */
export function makePostVariables<Post extends NewPost>(post: Post) {
  const { appVersion, contentType = 'image', assets = [], carousel = [], players = [] }: NewPost = post;
  return {
    ...post,
    ...parseText(post.text),
    contentType,
    width: Math.round(post.width),
    height: Math.round(post.height),
    created: new Date().toISOString(),
    assets,
    info: { appVersion },
    carousel,
    players: players.map(({ id, season }) => ({ id, season })),
  };
}

export function makeAddPostMutationOptions<Post extends NewPost>(post: Post) {
  const ownPosts = { userId: rootStore.auth.safeUid, ...makeFeedVariables(userPostsBatchSize) };
  return {
    variables: makePostVariables(post),
    refetchQueries: [{ query: USER_POSTS, variables: ownPosts }, followingRequest(), forYouRequest()],
  };
}

export function makeDeletePostMutationOptions({ id }: { id: string }) {
  return {
    mutation: DELETE_POST,
    variables: { postId: id },
    optimisticResponse: { deletePost: id },
    refetchQueries: [{ query: CURRENT_USER_QUERY }, followingRequest()],
    update: (cache: ApolloCache) => dropCachedRecord(cache, id),
  };
}

/** The server leaves out what the user has reported or blocked. `topic` is that of the comments on screen. */
const listsToLoadAgain = (topic?: CommentTopic) => [
  ...(topic ? [commentsRequest(topic)] : []),
  followingRequest(),
  forYouRequest(),
];

/** A tag's feed is shown from the cache alone, so nothing else takes this post, or this user's posts, out of it. */
const leaveTagFeeds = (id: string) => (cache: ApolloCache) =>
  cache.modify<{ feedByTag: readonly Reference[] }>({
    fields: {
      feedByTag: (posts, { readField }) =>
        (posts as readonly Reference[]).filter(
          (post) => post.__ref !== id && readField<Reference>('author', post)?.__ref !== id,
        ),
    },
  });

/** For `REPORT_POST` and `REPORT_USER`. */
export function makeReportMutationOptions(id: string, reason: string, details: string, topic?: CommentTopic) {
  return {
    variables: { id, reason, details },
    refetchQueries: listsToLoadAgain(topic),
    update: leaveTagFeeds(id),
  };
}

export function makeBlockUserMutationOptions(userId: string, topic?: CommentTopic) {
  return {
    mutation: BLOCK_USER,
    variables: { userId },
    optimisticResponse: { blockUser: userId },
    refetchQueries: listsToLoadAgain(topic),
    update: leaveTagFeeds(userId),
  };
}

export function makeUnblockUserMutationOptions(userId: string) {
  return {
    mutation: UNBLOCK_USER,
    variables: { userId },
    optimisticResponse: { unblockUser: userId },
    refetchQueries: listsToLoadAgain(),
    update: (cache: ApolloCache) =>
      updateCachedLists(cache, { id: rootStore.auth.safeUid, field: 'blockedUsers' }, (blocked) =>
        blocked.filter((user) => user.__ref !== userId),
      ),
  };
}
