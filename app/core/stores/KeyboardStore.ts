import { makeStore } from './makeStore';

/** Connects the app's only bar for quick comments with the screen that uses it. */
export class KeyboardStore {
  /** The emoji or text that the bar opens with. It is not stored as a draft until the user types. */
  text = '';
  /** The id of what the bar comments on, or "" while no screen uses the bar. */
  componentId = '';
  openKeyboard = 0;
  closeKeyboard = 0;
  sendPress = 0;
  /** The bar's position in the window while the system keyboard is open. */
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
