import { type Device, FRAME_MS, SCREEN } from './Device.ts';
import type { View, Views } from './Views.ts';

/** Counted from the screen's edge: the system's own bar lies under it. */
export const KEYBOARD_HEIGHT = 336;
const SYSTEM_BAR = 34;

/** The system's keyboard, and the field that it writes in. */
export class Keyboard {
  isShown = false;
  field?: View;
  readonly #device: Device;
  readonly #views: Pick<Views, 'send' | 'named'>;

  constructor(device: Device, views: Pick<Views, 'send' | 'named'>) {
    this.#device = device;
    this.#views = views;
  }

  /** Android only moves the focus while another window has the system's. */
  focus(field: View, isInFront: boolean): void {
    if (this.field?.tag !== field.tag) {
      if (this.field) this.#views.send(this.field, 'topBlur', {});
      this.field = field;
      this.#views.send(field, 'topFocus', {});
    }
    if (isInFront || this.#device.system === 'ios') this.#show(true);
  }

  /** Without a field, whichever has the focus loses it. */
  blur(field = this.field): void {
    if (!field || field.tag !== this.field?.tag) return;
    this.field = undefined;
    this.#views.send(field, 'topBlur', {});
    this.#show(false);
  }

  /** Android's Back leaves the field its focus. */
  hide(): void {
    if (this.#device.system === 'android') this.#show(false);
    else this.blur();
  }

  /** It goes with its field. */
  leaveUnless(isMounted: (tag: number) => boolean): void {
    if (!this.field || isMounted(this.field.tag)) return;
    this.field = undefined;
    this.#show(false);
  }

  #show(isShown: boolean): void {
    if (this.isShown === isShown) return;
    this.isShown = isShown;
    this.#tell('Will');
    this.#device.later(() => this.isShown === isShown && this.#tell('Did'), 5 * FRAME_MS);
  }

  #tell(stage: 'Will' | 'Did'): void {
    const { system, emit, sendToWorklets } = this.#device;
    const height = this.isShown ? KEYBOARD_HEIGHT : 0;
    const event = `keyboard${stage}${this.isShown ? 'Show' : 'Hide'}`;
    emit(`KeyboardController::${event}`, { height });
    const move = { height, progress: this.isShown ? 1 : 0 };
    for (const { tag } of this.#views.named('KeyboardControllerView'))
      sendToWorklets!(tag, stage === 'Will' ? 'onKeyboardMove' : 'onKeyboardMoveEnd', move);
    // React Native tells Android's height without the bar, and nothing beforehand.
    if (stage === 'Will' && system === 'android') return;
    const ownHeight = system === 'android' ? Math.max(height - SYSTEM_BAR, 0) : height;
    emit(event, { endCoordinates: { height: ownHeight, screenY: SCREEN.height - height } });
  }
}
