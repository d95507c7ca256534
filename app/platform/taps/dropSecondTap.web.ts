import { LEAST_DRAG } from '../scrolling/leastDrag';
import type * as Phone from './dropSecondTap';
import { findDoubleTaps, SecondTaps } from './SecondTaps';

const taps = new SecondTaps();
const repeats = findDoubleTaps();
let byMouse = false;
let dropping = false;
/** What the pointer came down on, and whether the ground has changed since. */
let pressed: { element: Element; x: number; y: number } | undefined;
let changed = false;

export const dropSecondTap: typeof Phone.dropSecondTap = () => {
  taps.watch();
  changed = true;
};

export const isTapDropped: typeof Phone.isTapDropped = () => dropping;

export const rootTouches: typeof Phone.rootTouches = {};

function onPointerDown({ clientX, clientY, timeStamp, pointerType, target }: PointerEvent): void {
  byMouse = pointerType === 'mouse';
  pressed = { element: target as Element, x: clientX, y: clientY };
  changed = false;
  if (!byMouse) dropping = taps.drops(repeats({ x: clientX, y: clientY, time: timeStamp }));
}

function onMouseDown(event: MouseEvent): void {
  // The system counts a mouse's clicks by itself.
  if (byMouse) dropping = taps.drops(event.detail > 1);
  // A backdrop answers to the mouse's button, not to the click.
  drop(event);
}

/**
 * A gesture acts when the finger lifts. Only then does the browser make the click, and gives it to whatever lies
 * there by now: the dialog that the gesture has opened.
 */
const isAstray = (target: Node) =>
  changed && !byMouse && !!pressed && !pressed.element.contains(target) && !target.contains(pressed.element);

function drop(event: MouseEvent): void {
  // A click that was made by a key has no number.
  if (event.detail > 0 && (dropping || isAstray(event.target as Node))) swallow(event);
}

function swallow(event: MouseEvent): void {
  event.stopPropagation();
  // The browser itself would take the focus from a field, and follow a tab's link, which starts the app anew.
  event.preventDefault();
}

/** Answers whether the pointer has kept still on something that is no longer under it. */
function hasSlidAway({ target, clientX, clientY }: MouseEvent): boolean {
  if (!pressed?.element.isConnected || pressed.element.contains(target as Node)) return false;
  return Math.hypot(clientX - pressed.x, clientY - pressed.y) < LEAST_DRAG;
}

function onClick(event: MouseEvent): void {
  drop(event);
  if (event.detail === 0 || event.defaultPrevented || changed) return;
  // A row of a rising sheet moves on under the finger, or a message comes over the button: the browser gives the
  // click to a neighbour then, or to nobody.
  if (!hasSlidAway(event)) return;
  swallow(event);
  pressed?.element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
}

/** A backdrop answers to the finger itself. Half a touch would confuse the responders, so all of it goes. */
const dropTouch = (event: TouchEvent) => dropping && event.stopPropagation();

if (typeof window !== 'undefined') {
  for (const kind of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    window.addEventListener(kind, dropTouch, { capture: true, passive: true });
  }
  window.addEventListener('pointerdown', onPointerDown, { capture: true });
  window.addEventListener('mousedown', onMouseDown, { capture: true });
  window.addEventListener('click', onClick, { capture: true });
}
