import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import type { Unsubscribe } from '../Listeners';

export interface WheelListener {
  /** One step of the wheel, like a gesture with two fingers: a scale factor, and a rotation in radians. */
  onStep(scale: number, rotation: number): void;
  onEnd(): void;
}

/** In the browser, lets the mouse wheel scale and rotate a view, because a mouse has no second finger. */
export const watchWheel =
  (_view: ComponentRef<typeof View>, _listener: WheelListener): Unsubscribe =>
  () => {};
