import { reaction } from 'mobx';

import type { KeyboardStore } from '../../core/stores/KeyboardStore';
import { newWriting, textKeepers, unsentTexts, type Writing } from '../../core/text/unsentTexts';
import type { PagingListHandle } from '../../ui';
import { type CommentTopic, topicCacheId } from './commentTopics';

/** The add-comment row that was tapped, for a list that should bring it to just above the bar. */
export interface TappedRow {
  /** Its top edge in the window. */
  y: number;
  list: Pick<PagingListHandle, 'getCurrentScrollOffset' | 'scrollToOffset'> | null;
}

const gapAboveBar = 3;

/** Answers whether the comment has arrived. */
type SendComment = (topic: CommentTopic, writing: Writing) => Promise<boolean>;

/** One screen's use of the app's comment bar. */
export class QuickComment {
  readonly #bar: KeyboardStore;
  readonly #send: SendComment;
  #watchers: (() => void)[] = [];
  #keepText = () => {};
  #timesLeft = 0;

  constructor(bar: KeyboardStore, send: SendComment) {
    this.#bar = bar;
    this.#send = send;
  }

  open(topic: CommentTopic, text = '', row?: TappedRow): void {
    const bar = this.#bar;
    const id = topicCacheId(topic);
    this.#putAside();
    const unsent = unsentTexts.take(id);
    const offered = text ? newWriting(unsent.text + text) : unsent;
    bar.open(offered);
    bar.setComponentId(id);
    // The smile of a tap alone is not worth keeping.
    this.#keepText = () => unsentTexts.keepToo(id, bar.writing === offered ? unsent : bar.writing);
    this.#watchers = [
      textKeepers.add(this.#keepText),
      reaction(
        () => bar.sendPress,
        () => void this.#sendText(topic),
      ),
      reaction(
        () => bar.closeKeyboard,
        () => this.#putAside(),
      ),
      // Another screen has taken the bar: what stands there by now is not ours to keep.
      reaction(
        () => bar.openKeyboard,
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
      (top) => top > 0 && list.scrollToOffset(0, offset + y - top + gapAboveBar, true),
      { fireImmediately: true },
    );
  }

  /** What was written waits until its author comments on the same thing again. */
  #putAside(): void {
    if (this.#watchers.length > 0) this.#keepText();
    this.#letGo();
  }

  #letGo(): void {
    if (this.#watchers.length === 0) return;
    for (const stop of this.#watchers.splice(0)) stop();
    this.#bar.setComponentId('');
  }

  async #sendText(topic: CommentTopic): Promise<void> {
    const bar = this.#bar;
    const { writing } = bar;
    if (writing.text.trim() === '') return;
    const timesLeft = this.#timesLeft;
    this.#letGo();
    bar.close();
    const id = topicCacheId(topic);
    if (await unsentTexts.arrives(id, writing, this.#send(topic, writing))) return;
    const barIsHere = bar.componentId === id;
    const barIsFree = barIsHere ? bar.text === '' : !bar.componentId;
    unsentTexts.keepToo(id, writing);
    if (barIsFree && timesLeft === this.#timesLeft) this.open(topic);
  }
}
