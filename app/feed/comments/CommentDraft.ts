import { makeStore } from '../../core/stores/makeStore';
import { unsentTexts } from '../../core/text/unsentTexts';

export interface ReplyTarget {
  username: string;
  /** The root under which the reply will hang. An answer to the post itself has none. */
  parentId?: string;
}

/** What stands in the bar of a comments screen. */
export class CommentDraft {
  text: string;
  target: ReplyTarget | undefined = undefined;
  readonly #topicId: string;

  constructor(topicId: string) {
    this.#topicId = topicId;
    this.text = unsentTexts.take(topicId);
    makeStore(this, {}, { autoBind: true });
  }

  setText(text: string): void {
    this.text = text;
  }

  reply(target: ReplyTarget): void {
    this.text = (target.parentId && unsentTexts.take(target.parentId)) || `@${target.username} `;
    this.target = target;
  }

  clear(): void {
    this.text = '';
    this.target = undefined;
  }

  /**
   * Empties the bar at once. When the send fails, all comes back: now, or when the user next writes there, if he has left
   * or begun another comment.
   */
  async sendWith(send: (text: string, parentId?: string) => Promise<boolean>): Promise<void> {
    const { text, target } = this;
    if (text.trim() === '') return;
    this.clear();
    const place = target?.parentId ?? this.#topicId;
    if (await send(text, target?.parentId)) return unsentTexts.arrived(place, text);
    unsentTexts.keep(place, text);
    this.restore(text, target);
  }

  private restore(text: string, target: ReplyTarget | undefined): void {
    if (this.text !== '' || this.target) return;
    this.text = text;
    this.target = target;
  }
}
