import { reaction } from 'mobx';

import type { KeyboardStore } from '../../core/stores/KeyboardStore';
import { textDrafts } from '../../outbox/textDrafts';
import type { PagingListHandle } from '../../ui';
import { type CommentTopic, topicCacheId } from './commentTopics';

/** The add-comment row that was tapped, for a list that should bring it to just above the bar. */
export interface TappedRow {
  /** Its top edge in the window. */
  y: number;
  list: Pick<PagingListHandle, 'getCurrentScrollOffset' | 'scrollToOffset'> | null;
}

const GAP_ABOVE_BAR = 3;

/** Sends what is written about the topic. Answers whether it has arrived. */
type SendComment = (topic: CommentTopic) => Promise<boolean>;

/** One screen's use of the app's comment bar. */
export class QuickComment {
  readonly #bar: KeyboardStore;
  readonly #send: SendComment;
  #watchers: (() => void)[] = [];
  #timesLeft = 0;

  constructor(bar: KeyboardStore, send: SendComment) {
    this.#bar = bar;
    this.#send = send;
  }

  open(topic: CommentTopic, text = '', row?: TappedRow): void {
    const bar = this.#bar;
    const place = topicCacheId(topic);
    bar.open(text);
    bar.setComponentId(place);
    // A reply that was begun in the comments stays there.
    textDrafts.turnTo(place);
    this.#watchers = [
      reaction(
        () => bar.sendPress,
        () => void this.#sendText(topic),
      ),
      reaction(
        () => bar.closeKeyboard + bar.openKeyboard,
        () => this.#letGo(),
      ),
    ];
    if (row?.list) this.#watchers.push(this.#keepAboveBar(row.y, row.list));
  }

  /** The screen has lost the focus or is gone. */
  leave(): void {
    this.#timesLeft += 1;
    if (this.#watchers.length > 0) this.#bar.close();
  }

  #keepAboveBar(y: number, list: NonNullable<TappedRow['list']>) {
    // Read once: `y` belongs to this offset, and the bar reports anew when its text takes another line.
    const offset = list.getCurrentScrollOffset();
    return reaction(
      () => this.#bar.offsetY,
      (top) => top > 0 && list.scrollToOffset(0, offset + y - top + GAP_ABOVE_BAR, true),
      { fireImmediately: true },
    );
  }

  #letGo(): void {
    for (const stop of this.#watchers.splice(0)) stop();
    this.#bar.setComponentId('');
  }

  async #sendText(topic: CommentTopic): Promise<void> {
    const bar = this.#bar;
    const place = topicCacheId(topic);
    if (bar.text) textDrafts.write(place, textDrafts.read(place) + bar.text);
    bar.setText('');
    if (textDrafts.read(place).trim() === '') return;
    const timesLeft = this.#timesLeft;
    bar.close();
    if (await this.#send(topic)) return;
    const isBack = textDrafts.read(place) !== '';
    if (isBack && !bar.componentId && timesLeft === this.#timesLeft) this.open(topic);
  }
}
