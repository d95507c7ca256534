import type * as Phone from './dropSecondTap';
import { SecondTaps } from './SecondTaps';

const taps = new SecondTaps();
let isSecond = false;
let byMouse = false;

export const dropSecondTap: typeof Phone.dropSecondTap = () => taps.watch();

export const rootTouches: typeof Phone.rootTouches = {};

function drop(event: MouseEvent): void {
  // The system counts a mouse's clicks by itself, time and place. A key's click has no number.
  if (isSecond && event.detail > (byMouse ? 1 : 0)) event.stopPropagation();
}

if (typeof window !== 'undefined') {
  const capture = { capture: true };
  window.addEventListener(
    'pointerdown',
    ({ clientX, clientY, timeStamp, pointerType }) => {
      byMouse = pointerType === 'mouse';
      const place = byMouse ? { x: 0, y: 0 } : { x: clientX, y: clientY };
      isSecond = taps.isSecond({ ...place, time: timeStamp });
    },
    capture,
  );
  // A backdrop answers to the mouse's button, not to the click.
  window.addEventListener('mousedown', drop, capture);
  window.addEventListener('click', drop, capture);
}
