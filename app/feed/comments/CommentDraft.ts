import { makeStore } from '../../core/stores/makeStore';

export interface ReplyTarget {
  username: string;
  /** The root under which the reply will hang. An answer to the post itself has none. */
  parentId?: string;
}

/** What stands in the bar of a comments screen. */
export class CommentDraft {
  text = '';
  target: ReplyTarget | undefined = undefined;

  constructor() {
    makeStore(this, {}, { autoBind: true });
  }

  setText(text: string): void {
    this.text = text;
  }

  reply(target: ReplyTarget): void {
    this.text = `@${target.username} `;
    this.target = target;
  }

  clear(): void {
    this.text = '';
    this.target = undefined;
  }

  /** Empties the bar at once. When the send fails, all comes back, unless the user has begun another comment. */
  async sendWith(send: (text: string, parentId?: string) => Promise<boolean>): Promise<void> {
    const { text, target } = this;
    if (text.trim() === '') return;
    this.clear();
    if (!(await send(text, target?.parentId))) this.restore(text, target);
  }

  private restore(text: string, target: ReplyTarget | undefined): void {
    if (this.text !== '' || this.target) return;
    this.text = text;
    this.target = target;
  }
}
