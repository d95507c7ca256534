import { makeStore } from './makeStore';

/** Where the app's one comment bar and the screen that borrows it meet. */
export class KeyboardStore {
  /** What the bar was opened with, until its user writes. A smile that was only tapped is not worth keeping. */
  text = '';
  /** What the bar comments on; "" once the screen has let go. */
  componentId = '';
  openKeyboard = 0;
  closeKeyboard = 0;
  sendPress = 0;
  /** The bar's place in the window while the system keyboard shows. */
  offsetY = 0;

  constructor() {
    makeStore(this, {}, { autoBind: true });
  }

  open(text = ''): void {
    this.text = text;
    this.openKeyboard += 1;
  }

  close(): void {
    this.closeKeyboard += 1;
  }

  send(): void {
    this.sendPress += 1;
  }

  setText(text: string): void {
    this.text = text;
  }

  setComponentId(id: string): void {
    this.componentId = id;
  }

  setOffsetY(offsetY: number): void {
    this.offsetY = offsetY;
  }
}
