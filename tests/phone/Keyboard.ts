import { type Device, FRAME_MS, SCREEN } from './Device.ts';
import type { View, Views } from './Views.ts';

/** Measured from the screen's bottom edge, so it includes the system's navigation bar. */
export const KEYBOARD_HEIGHT = 336;
const SYSTEM_BAR = 34;

/** The system's keyboard, and the focused field. */
export class Keyboard {
  isShown = false;
  field?: View;
  readonly #device: Device;
  readonly #views: Pick<Views, 'send' | 'named'>;

  constructor(device: Device, views: Pick<Views, 'send' | 'named'>) {
    this.#device = device;
    this.#views = views;
  }

  /** Focuses a field. Android shows the keyboard only if the field's window has the system's focus. */
  focus(field: View, isInFront: boolean): void {
    if (this.field?.tag !== field.tag) {
      if (this.field) this.#views.send(this.field, 'topBlur', {});
      this.field = field;
      this.#views.send(field, 'topFocus', {});
    }
    if (isInFront || this.#device.system === 'ios') this.#show(true);
  }

  /** Takes the focus from this field. By default, from the focused one. */
  blur(field = this.field): void {
    if (!field || field.tag !== this.field?.tag) return;
    this.field = undefined;
    this.#views.send(field, 'topBlur', {});
    this.#show(false);
  }

  /** Hides the keyboard. On Android, that is the Back button, and the field keeps the focus. */
  hide(): void {
    if (this.#device.system === 'android') this.#show(false);
    else this.blur();
  }

  /** Hides the keyboard if the focused field was removed. */
  hideUnless(isMounted: (tag: number) => boolean): void {
    if (!this.field || isMounted(this.field.tag)) return;
    this.field = undefined;
    this.#show(false);
  }

  #show(isShown: boolean): void {
    if (this.isShown === isShown) return;
    this.isShown = isShown;
    this.#emit('Will');
    this.#device.later(() => this.isShown === isShown && this.#emit('Did'), 5 * FRAME_MS);
  }

  #emit(stage: 'Will' | 'Did'): void {
    const { system, emit, sendToWorklets } = this.#device;
    const height = this.isShown ? KEYBOARD_HEIGHT : 0;
    const event = `keyboard${stage}${this.isShown ? 'Show' : 'Hide'}`;
    emit(`KeyboardController::${event}`, { height });
    const move = { height, progress: this.isShown ? 1 : 0 };
    for (const { tag } of this.#views.named('KeyboardControllerView'))
      sendToWorklets!(tag, stage === 'Will' ? 'onKeyboardMove' : 'onKeyboardMoveEnd', move);
    // On Android, React Native's events exclude the navigation bar, and there are no "Will" events.
    if (stage === 'Will' && system === 'android') return;
    const ownHeight = system === 'android' ? Math.max(height - SYSTEM_BAR, 0) : height;
    emit(event, { endCoordinates: { height: ownHeight, screenY: SCREEN.height - height } });
  }
}
