import type * as Phone from './dropSecondTap';
import { findDoubleTaps, SecondTaps } from './SecondTaps';

const taps = new SecondTaps();
const repeats = findDoubleTaps();
let byMouse = false;
let dropping = false;

export const dropSecondTap: typeof Phone.dropSecondTap = () => taps.watch();

export const rootTouches: typeof Phone.rootTouches = {};

function onPointerDown({ clientX, clientY, timeStamp, pointerType }: PointerEvent): void {
  byMouse = pointerType === 'mouse';
  if (!byMouse) dropping = taps.drops(repeats({ x: clientX, y: clientY, time: timeStamp }));
}

function onMouseDown(event: MouseEvent): void {
  // The system counts a mouse's clicks by itself.
  if (byMouse) dropping = taps.drops(event.detail > 1);
  // A backdrop answers to the mouse's button, not to the click.
  drop(event);
}

/** A click that was made by a key has no number. */
const drop = (event: MouseEvent) => dropping && event.detail > 0 && event.stopPropagation();

if (typeof window !== 'undefined') {
  window.addEventListener('pointerdown', onPointerDown, { capture: true });
  window.addEventListener('mousedown', onMouseDown, { capture: true });
  window.addEventListener('click', drop, { capture: true });
}
