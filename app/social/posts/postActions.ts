import { actionWithPermissionCheck } from '../../accounts/permissions';
import { ApiClient } from '../../api/ApiClient';
import { LIKE } from '../../api/documents/posts';
import type { CommentList } from '../../api/generated/postFragments';
import { showRecordedError, showSuccess } from '../../core/errors/flashMessages';
import { fromGraphQLError } from '../../core/errors/KoviraError';
import { logError } from '../../core/errors/logError';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { textDrafts } from '../../outbox/textDrafts';
import { UserChangedError } from '../../platform/backend/signIn/session';
import { haptics } from '../../platform/device/haptics';
import { makeAddCommentMutationOptions } from '../comments/commentMutations';
import { type CommentTopic, topicCacheId } from '../comments/commentTopics';
import { type Likeable, makePostLikeMutationOptions } from './likes';

/** Called when a request is sent. The promise resolves to whether it succeeded, and never rejects. */
export type OnRequest = (succeeded: Promise<boolean>) => void;

/** Answers nothing when the request fails, and its user has then been told. */
export async function answerOf<Answer>(
  context: string,
  request: Promise<Answer>,
): Promise<Answer | undefined> {
  try {
    return await request;
  } catch (failure) {
    // His message would reach whoever has signed in since.
    if (failure instanceof UserChangedError) return undefined;
    logError(context, failure);
    showRecordedError(fromGraphQLError(failure as object));
    return undefined;
  }
}

/** Tells the user how a request has ended, also when it got through. */
export async function completed(context: string, request: Promise<unknown>): Promise<boolean> {
  const answer = request.then(() => true);
  const succeeded = !!(await answerOf(context, answer));
  if (succeeded) showSuccess(tr('common.wellDone'));
  return succeeded;
}

/** Likes or unlikes a post or a comment, if the account has permission. */
export function likePost(post: Likeable, onRequest?: OnRequest): void {
  const like = () => {
    const request = ApiClient.getInstance().mutate({ mutation: LIKE, ...makePostLikeMutationOptions(post) });
    const succeeded = answerOf('Like press', request).then(Boolean);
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
  const response = await answerOf('Add comment', sending);
  rootStore.cache.refreshReactions();
  return Object.values(response?.data ?? {})[0];
}
