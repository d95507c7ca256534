import { createRef } from 'react';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { ApiClient } from '../../api/ApiClient';
import { POST_COMMENTS_QUERY } from '../../api/documents/comments';
import { resultOrShowError } from '../../core/errors/showOutcome';
import type { Navigation } from '../../core/navigation/navigate';
import { checkProfanity } from '../../core/text/profanity';
import { smoothTimer } from '../../core/timers';
import { type ReplyTarget, textDrafts } from '../../outbox/textDrafts';
import { keyboard } from '../../platform/keyboard/keyboard';
import { focusAtEnd } from '../../platform/keyboard/textFields';
import { type CommentTopic, topicCacheId } from '../../social/comments/commentTopics';
import { likePost, sendComment } from '../../social/posts/postActions';
import { showPostMenu } from '../../social/posts/postMenu';
import type { TextInputHandle } from '../../ui';
import { type Comment, type CommentRow, type LoadReplies, Threads } from './Threads';

const loadReplies: LoadReplies = async (postId, page) => {
  const variables = { postId, ...page };
  const { data } = await ApiClient.getInstance().query({
    query: POST_COMMENTS_QUERY,
    variables,
    fetchPolicy: 'no-cache',
  });
  return data?.comments ?? [];
};

const KEYBOARD_STAYS_MS = 200;

/** The state of one open comments screen, and what the user can do there. */
export class CommentsSession {
  readonly threads = new Threads(loadReplies);
  readonly field = createRef<TextInputHandle>();
  readonly topic: CommentTopic;
  /** The id of the topic's text field in `textDrafts`. */
  readonly fieldId: string;
  readonly #navigation: Navigation;

  constructor(topic: CommentTopic, navigation: Navigation) {
    this.topic = topic;
    this.fieldId = topicCacheId(topic);
    this.#navigation = navigation;
  }

  focus(): void {
    focusAtEnd(this.field.current);
  }

  reply(target: ReplyTarget): void {
    keyboard.afterCorrection(() => {
      textDrafts.turnTo(this.fieldId, target);
      this.focus();
    });
  }

  send(): void {
    const { topic, fieldId, threads } = this;
    if (!checkProfanity(textDrafts.read(fieldId))) return;
    actionWithPermissionCheck('comment', async () => {
      const parentId = textDrafts.shown(fieldId)?.target?.parentId;
      if (topic.kind === 'post')
        smoothTimer(() => textDrafts.read(fieldId) === '' && keyboard.dismiss(), KEYBOARD_STAYS_MS);
      const comment = await sendComment(topic);
      if (comment && parentId) threads.addReply(comment, parentId);
    });
  }

  like({ comment, parentId }: CommentRow): void {
    likePost(comment, async (succeeded) => {
      if (!parentId) return;
      this.threads.flipLike(comment.id, parentId);
      if (!(await succeeded)) this.threads.flipLike(comment.id, parentId);
    });
  }

  expandOrHide(root: CommentRow): void {
    void resultOrShowError('Load replies', this.threads.expandOrHide(root));
  }

  showMenu({ comment, parentId }: CommentRow): void {
    showPostMenu(this.#navigation, {
      post: comment,
      topic: this.topic,
      parentId,
      onRequest: async (choice, succeeded) => {
        if (!parentId) return;
        const isRemoved = (reply: Comment) =>
          choice === 'block' ? reply.author.id === comment.author.id : reply.id === comment.id;
        const restore = this.threads.removeReplies(parentId, isRemoved);
        if (!(await succeeded)) restore();
      },
    });
  }
}
