import { createRef } from 'react';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { ApiClient } from '../../api/ApiClient';
import { POST_COMMENTS_QUERY } from '../../api/documents/comments';
import type { Navigation } from '../../core/navigation/navigate';
import { checkProfanity } from '../../core/text/profanity';
import type { ReplyTarget } from '../../core/text/unsentTexts';
import { smoothTimer } from '../../core/timers';
import { keyboard } from '../../platform/keyboard/keyboard';
import { focusAtEnd } from '../../platform/keyboard/textFields';
import { type CommentTopic, topicCacheId } from '../../social/comments/commentTopics';
import { answerOf, likePost, sendComment } from '../../social/posts/postActions';
import { showPostMenu } from '../../social/posts/postMenu';
import type { TextInputHandle } from '../../ui';
import { CommentDraft } from './CommentDraft';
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

const keyboardStaysMs = 200;

/** What one comments screen holds while it is open, and what the user can do there. */
export class CommentsSession {
  readonly draft: CommentDraft;
  readonly threads = new Threads(loadReplies);
  readonly field = createRef<TextInputHandle>();
  readonly topic: CommentTopic;
  readonly #navigation: Navigation;

  constructor(topic: CommentTopic, navigation: Navigation) {
    this.topic = topic;
    this.draft = new CommentDraft(topicCacheId(topic));
    this.#navigation = navigation;
  }

  focus(): void {
    focusAtEnd(this.field.current);
  }

  reply(target: ReplyTarget): void {
    this.draft.reply(target);
    this.focus();
  }

  send(): void {
    if (!checkProfanity(this.draft.text)) return;
    actionWithPermissionCheck('comment', () =>
      this.draft.sendWith(async (writing, parentId) => {
        if (this.topic.kind === 'post')
          smoothTimer(() => this.draft.text === '' && keyboard.dismiss(), keyboardStaysMs);
        const comment = await sendComment(this.topic, writing, { parentId });
        if (comment && parentId) this.threads.addReply(comment, parentId);
        return comment !== undefined;
      }),
    );
  }

  like({ comment, parentId }: CommentRow): void {
    likePost(comment, async (succeeded) => {
      if (!parentId) return;
      this.threads.flipLike(comment.id, parentId);
      if (!(await succeeded)) this.threads.flipLike(comment.id, parentId);
    });
  }

  expandOrHide(root: CommentRow): void {
    void answerOf('Load replies', this.threads.expandOrHide(root));
  }

  showMenu({ comment, parentId }: CommentRow): void {
    showPostMenu(this.#navigation, {
      post: comment,
      topic: this.topic,
      parentId,
      onRequest: async (choice, succeeded) => {
        if (!parentId) return;
        const isMeant = (reply: Comment) =>
          choice === 'block' ? reply.author.id === comment.author.id : reply.id === comment.id;
        const putBack = this.threads.removeReplies(parentId, isMeant);
        if (!(await succeeded)) putBack();
      },
    });
  }
}
