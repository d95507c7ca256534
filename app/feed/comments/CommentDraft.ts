import { observableRef } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import { newWriting, type ReplyTarget, unsentTexts, type Writing } from '../../core/text/unsentTexts';

/** What a reply is kept under that its author has not sent yet: the bar shall open with it. */
const openReply = (topicId: string) => `reply below ${topicId}`;

const mentionOf = ({ username }: ReplyTarget) => `@${username} `;

/** What stands in the bar of a comments screen. */
export class CommentDraft {
  writing: Writing;
  readonly #topicId: string;

  constructor(topicId: string) {
    this.#topicId = topicId;
    const reply = unsentTexts.take(openReply(topicId));
    this.writing = reply.target ? reply : unsentTexts.take(topicId);
    makeStore(this, { writing: observableRef }, { autoBind: true });
  }

  get text(): string {
    return this.writing.text;
  }

  get target(): ReplyTarget | undefined {
    return this.writing.target;
  }

  setText(text: string): void {
    this.writing = { ...newWriting(text), target: this.target };
  }

  reply(target: ReplyTarget): void {
    const unsent = target.parentId === undefined ? undefined : unsentTexts.take(target.parentId);
    this.writing = { ...(unsent?.text ? unsent : newWriting(mentionOf(target))), target };
  }

  clear(): void {
    this.writing = newWriting();
  }

  /** The screen closes, perhaps only because its user has to sign up before he can send. */
  leave(): void {
    const { text, target } = this;
    if (!target) unsentTexts.keep(this.#topicId, this.writing);
    else if (text !== mentionOf(target)) unsentTexts.keep(openReply(this.#topicId), this.writing);
  }

  /**
   * Empties the bar at once. When the send fails, all comes back: now, or when the user next writes there, if he has left
   * or begun another comment.
   */
  async sendWith(send: (writing: Writing, parentId?: string) => Promise<boolean>): Promise<void> {
    const { writing, target } = this;
    if (writing.text.trim() === '') return;
    this.clear();
    const place = target?.parentId ?? this.#topicId;
    if (await unsentTexts.arrives(place, writing, send(writing, target?.parentId))) return;
    unsentTexts.keep(place, writing);
    if (this.text === '' && !this.target) this.writing = writing;
  }
}
