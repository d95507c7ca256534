import { reaction } from 'mobx';

import type { KeyboardStore } from '../../core/stores/KeyboardStore';
import { textDrafts } from '../../outbox/textDrafts';
import type { PagingListHandle } from '../../ui';
import { type CommentTopic, topicCacheId } from './commentTopics';

/** The add-comment row that was tapped. Its list scrolls it to just above the bar. */
export interface TappedRow {
  /** Its top edge in the window. */
  y: number;
  list: Pick<PagingListHandle, 'getCurrentScrollOffset' | 'scrollToOffset'> | null;
}

const GAP_ABOVE_BAR = 3;

/** Sends the draft for the topic. Resolves to whether the server has received it. */
type SendComment = (topic: CommentTopic) => Promise<boolean>;

/** Connects one screen to the comment bar that the whole app shares. */
export class QuickComment {
  readonly #bar: KeyboardStore;
  readonly #send: SendComment;
  #watchers: (() => void)[] = [];
  #leaveCount = 0;

  constructor(bar: KeyboardStore, send: SendComment) {
    this.#bar = bar;
    this.#send = send;
  }

  open(topic: CommentTopic, text = '', row?: TappedRow): void {
    const bar = this.#bar;
    const fieldId = topicCacheId(topic);
    bar.open(text);
    bar.setComponentId(fieldId);
    // A reply that was started on the comments screen stays there.
    textDrafts.turnTo(fieldId);
    this.#watchers = [
      reaction(
        () => bar.sendPress,
        () => void this.#sendText(topic),
      ),
      reaction(
        () => bar.closeKeyboard + bar.openKeyboard,
        () => this.#releaseBar(),
      ),
    ];
    if (row?.list) this.#watchers.push(this.#scrollAboveBar(row.y, row.list));
  }

  /** Called when the screen has lost the focus or was closed. */
  leave(): void {
    this.#leaveCount += 1;
    if (this.#watchers.length > 0) this.#bar.close();
  }

  #scrollAboveBar(y: number, list: NonNullable<TappedRow['list']>) {
    // Read only once: `y` belongs to this offset, and `offsetY` changes again when the text wraps.
    const offset = list.getCurrentScrollOffset();
    return reaction(
      () => this.#bar.offsetY,
      (top) => top > 0 && list.scrollToOffset(0, offset + y - top + GAP_ABOVE_BAR, true),
      { fireImmediately: true },
    );
  }

  #releaseBar(): void {
    for (const stop of this.#watchers.splice(0)) stop();
    this.#bar.setComponentId('');
  }

  async #sendText(topic: CommentTopic): Promise<void> {
    const bar = this.#bar;
    const fieldId = topicCacheId(topic);
    if (bar.text) textDrafts.write(fieldId, textDrafts.read(fieldId) + bar.text);
    bar.setText('');
    if (textDrafts.read(fieldId).trim() === '') return;
    const leaveCount = this.#leaveCount;
    bar.close();
    if (await this.#send(topic)) return;
    const isBack = textDrafts.read(fieldId) !== '';
    if (isBack && !bar.componentId && leaveCount === this.#leaveCount) this.open(topic);
  }
}
