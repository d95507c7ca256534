import { observableRef } from 'mobx';

import { newWriting } from '../text/unsentTexts';
import { makeStore } from './makeStore';

/** Where the app's one comment bar and the screen that borrows it meet. */
export class KeyboardStore {
  writing = newWriting();
  /** What the bar comments on; "" once the screen has let go. */
  componentId: string | undefined = undefined;
  openKeyboard = 0;
  closeKeyboard = 0;
  sendPress = 0;
  /** The bar's place in the window while the system keyboard shows. */
  offsetY = 0;

  constructor() {
    makeStore(this, { writing: observableRef }, { autoBind: true });
  }

  get text(): string {
    return this.writing.text;
  }

  open(writing = newWriting()): void {
    this.writing = writing;
    this.openKeyboard += 1;
  }

  /** The text stays: the screen may not have sent it yet. */
  close(): void {
    this.closeKeyboard += 1;
  }

  send(): void {
    this.sendPress += 1;
  }

  setText(text: string): void {
    this.writing = newWriting(text);
  }

  setComponentId(id: string): void {
    this.componentId = id;
  }

  setOffsetY(offsetY: number): void {
    this.offsetY = offsetY;
  }
}
