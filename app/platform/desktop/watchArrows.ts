import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import type { Unsubscribe } from '../Listeners';

export interface ArrowListener {
  /** In points: what a finger would have moved. */
  onStep(dx: number, dy: number): void;
  onEnd(): void;
}

/** Makes a view a stop of the Tab key, in which the arrows stand in for a finger. Phones have the fingers. */
export const watchArrows =
  (_view: ComponentRef<typeof View>, _listener: ArrowListener): Unsubscribe =>
  () => {};
