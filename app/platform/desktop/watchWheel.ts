import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import type { Unsubscribe } from '../Listeners';

export interface WheelListener {
  /** One step of the wheel, as what two fingers would have done: a factor, and a turn in radians. */
  onStep(scale: number, rotation: number): void;
  onEnd(): void;
}

/** Lets a mouse's wheel over the view stand in for two fingers. Phones have the fingers. */
export const watchWheel =
  (_view: ComponentRef<typeof View>, _listener: WheelListener): Unsubscribe =>
  () => {};
