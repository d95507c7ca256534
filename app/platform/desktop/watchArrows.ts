import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import type { Unsubscribe } from '../Listeners';

export interface ArrowListener {
  /** In points, like the move of a finger. */
  onStep(dx: number, dy: number): void;
  onEnd(): void;
}

/** In the browser, makes a view focusable and lets the user move it with the arrow keys. */
export const watchArrows =
  (_view: ComponentRef<typeof View>, _listener: ArrowListener): Unsubscribe =>
  () => {};
