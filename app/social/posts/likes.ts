import type { ApolloCache } from '@apollo/client';

import { updateCachedFields, updateCachedLists } from '../../api/cacheUpdates';
import { UserListShortFragment } from '../../api/documents/userFragments';
import type { LIKE_Data } from '../../api/generated/posts';
import { rootStore } from '../../core/rootStore';
import { currentProfile } from './placeholders';

/**
 * Must equal `first` of `topUserLikes` in the fragments of posts, players and squads. Otherwise the user's own
 * like doesn't appear under them at once.
 */
const SHOWN_LIKERS = 2;

/**
 * Adds or removes the user's like on a cached post, comment, squad or player. It counts from `before`, the
 * record at the time of the tap, so that the optimistic update and the one with the server's response agree.
 */
export function cacheLike(
  cache: ApolloCache,
  id: string,
  before: { likesCount: number },
  like: boolean,
): void {
  updateCachedFields(cache, id, {
    meLikes: () => like,
    likesCount: () => Math.max(0, before.likesCount + (like ? 1 : -1)),
  });
  const me = cache.writeFragment({
    fragment: UserListShortFragment,
    fragmentName: 'UserListShort',
    data: currentProfile(),
  });
  if (!me) return;
  updateCachedLists(cache, { id, field: 'likes' }, (likers, { first }) => {
    const others = likers.filter((liker) => liker.__ref !== me.__ref);
    if (!like) return others;
    return first === SHOWN_LIKERS && others.length < SHOWN_LIKERS ? [...others, me] : likers;
  });
}

/** A post or a comment on screen. */
export interface Likeable {
  id: string;
  text: string;
  meLikes: boolean;
  likesCount: number;
  author: { id: string; username: string };
  content?: { thumbUrl: string } | null;
}

/** The options for `LIKE`, which takes both posts and comments. */
export function makePostLikeMutationOptions(post: Likeable) {
  const likePost: LIKE_Data['likePost'] = {
    __typename: 'LikeResponse',
    like: !post.meLikes,
    myUsername: rootStore.auth.username ?? '',
    postAuthor: post.author.id,
    postImage: post.content?.thumbUrl ?? '',
    text: post.text,
  };
  return {
    variables: { postId: post.id, created: new Date().toISOString() },
    context: { intent: likePost.like },
    optimisticResponse: { likePost },
    update(cache: ApolloCache, { data }: { data?: LIKE_Data | null }) {
      if (data) cacheLike(cache, post.id, post, data.likePost.like);
    },
  };
}
