import { observableRef } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import { newWriting, unsentTexts, type Writing } from '../../core/text/unsentTexts';

export interface ReplyTarget {
  username: string;
  /** The root under which the reply will hang. An answer to the post itself has none. */
  parentId?: string;
}

/** What stands in the bar of a comments screen. */
export class CommentDraft {
  writing: Writing;
  target: ReplyTarget | undefined = undefined;
  readonly #topicId: string;

  constructor(topicId: string) {
    this.#topicId = topicId;
    this.writing = unsentTexts.take(topicId);
    makeStore(this, { writing: observableRef }, { autoBind: true });
  }

  get text(): string {
    return this.writing.text;
  }

  setText(text: string): void {
    this.writing = newWriting(text);
  }

  reply(target: ReplyTarget): void {
    const unsent = target.parentId === undefined ? undefined : unsentTexts.take(target.parentId);
    this.writing = unsent?.text ? unsent : newWriting(`@${target.username} `);
    this.target = target;
  }

  clear(): void {
    this.setText('');
    this.target = undefined;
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
    if (await send(writing, target?.parentId)) return unsentTexts.arrived(place, writing.text);
    unsentTexts.keep(place, writing);
    this.restore(writing, target);
  }

  private restore(writing: Writing, target: ReplyTarget | undefined): void {
    if (this.text !== '' || this.target) return;
    this.writing = writing;
    this.target = target;
  }
}
