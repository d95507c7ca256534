import { actionWithPermissionCheck } from '../../accounts/permissions';
import { ApiClient } from '../../api/ApiClient';
import { LIKE } from '../../api/documents/posts';
import type { CommentList } from '../../api/generated/postFragments';
import { resultOrShowError } from '../../core/errors/showOutcome';
import { rootStore } from '../../core/rootStore';
import { textDrafts } from '../../outbox/textDrafts';
import { haptics } from '../../platform/device/haptics';
import { makeAddCommentMutationOptions } from '../comments/commentMutations';
import { type CommentTopic, topicCacheId } from '../comments/commentTopics';
import { type Likeable, makePostLikeMutationOptions } from './likes';

/** Called when a request is sent. The promise resolves to whether it succeeded, and never rejects. */
export type OnRequest = (succeeded: Promise<boolean>) => void;

/** Likes or unlikes a post or a comment, if the account has permission. */
export function likePost(post: Likeable, onRequest?: OnRequest): void {
  const like = () => {
    const request = ApiClient.getInstance().mutate({ mutation: LIKE, ...makePostLikeMutationOptions(post) });
    const succeeded = resultOrShowError('Like press', request).then(Boolean);
    void succeeded.then(() => rootStore.cache.refreshReactions());
    onRequest?.(succeeded);
  };
  actionWithPermissionCheck('like', like, { username: post.author.username });
}

/**
 * Sends the draft for the topic and returns the comment as the server has stored it. The caller must have
 * checked the permission.
 */
export async function sendComment(
  topic: CommentTopic,
  { quick = false } = {},
): Promise<CommentList | undefined> {
  haptics.play('notificationSuccess');
  const sending = textDrafts.send(topicCacheId(topic), ({ text, target, key }) => {
    const options = makeAddCommentMutationOptions(topic, text, { parentId: target?.parentId, quick });
    return ApiClient.getInstance().mutate({ ...options, context: { key } });
  });
  const response = await resultOrShowError('Add comment', sending);
  rootStore.cache.refreshReactions();
  return Object.values(response?.data ?? {})[0];
}
