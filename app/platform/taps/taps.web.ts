import { judgeClick, type Press, type Verdict } from './clickRules';
import { findDoubleTaps, SecondTaps } from './doubleTaps';
import { MIN_DRAG } from './tapLimits';
import type * as Phone from './taps';

/** Marks what moves with a drag. */
const DRAGS = 'data-drags';

type Followed = Omit<Press, 'drags' | 'lands'> & { x: number; y: number; on?: Element };

const taps = new SecondTaps();
const repeats = findDoubleTaps();
/** Follows the pointer from when it comes down until it comes down again. */
let press: Followed = { x: 0, y: 0, byMouse: false, isRest: false, changedGround: false, moved: false };

export const dropSecondTap: typeof Phone.dropSecondTap = () => {
  taps.watch();
  press.changedGround = true;
};

export const isTapDropped: typeof Phone.isTapDropped = () => press.isRest;

export const rootTouches: typeof Phone.rootTouches = {};

export const ownTarget = { onClick() {} } as typeof Phone.ownTarget;

export const dropClicksAfterDrags: typeof Phone.dropClicksAfterDrags = (view, wanted = true) =>
  void (view as HTMLElement | null)?.toggleAttribute(DRAGS, wanted);

function onPointerDown({ clientX: x, clientY: y, timeStamp: time, pointerType, target }: PointerEvent): void {
  const byMouse = pointerType === 'mouse';
  const isRest = !byMouse && taps.drops(repeats({ x, y, time }));
  press = { x, y, on: target as Element, byMouse, isRest, changedGround: false, moved: false };
}

function follow({ clientX, clientY }: MouseEvent): void {
  press.moved ||= Math.hypot(clientX - press.x, clientY - press.y) > MIN_DRAG;
}

function whereLands(target: Element): Press['lands'] {
  const { on = target } = press;
  if (on.contains(target)) return 'within';
  if (target.contains(on)) return 'around';
  return on.isConnected ? 'beside' : 'gone';
}

function judge({ type, detail, target }: MouseEvent): Verdict {
  // A click that was made by a key or a screen reader has no number.
  if (detail === 0) return 'counts';
  const element = target as Element;
  // A finger that trembles still gives a field the focus, which is the work of `mousedown`.
  const drags = type === 'click' && !!element.closest(`[${DRAGS}]`);
  return judgeClick({ ...press, drags, lands: whereLands(element) });
}

function swallow(event: Event): void {
  event.stopPropagation();
  // The browser itself would take the focus from a field, and follow a tab's link, which starts the app anew.
  event.preventDefault();
}

function onMouseDown(event: MouseEvent): void {
  // The system counts a mouse's clicks by itself.
  if (press.byMouse) press.isRest = taps.drops(event.detail > 1);
  // A backdrop answers to the mouse's button, not to the click.
  if (judge(event) === 'dropped') swallow(event);
}

function onClick(event: MouseEvent): void {
  follow(event);
  const verdict = judge(event);
  if (verdict === 'counts') return;
  swallow(event);
  if (verdict === 'redirected')
    press.on?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
}

/** A backdrop answers to the finger itself. Half a touch would confuse the responders, so all of it goes. */
const dropTouch = (event: TouchEvent) => press.isRest && event.stopPropagation();

/** The text field in which the key went down that is held now. */
let typesIn: EventTarget | undefined;

/** A held key repeats, and the browser would press each time whatever has the focus by now: the question it opened. */
function onKeyDown(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  if (!repeat) typesIn = (target as Element).matches('input, textarea') ? target! : undefined;
  else if ((key === 'Enter' || key === ' ') && target !== typesIn) swallow(event);
}

if (typeof window !== 'undefined') {
  for (const kind of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    window.addEventListener(kind, dropTouch, { capture: true, passive: true });
  }
  window.addEventListener('pointerdown', onPointerDown, { capture: true });
  window.addEventListener('pointermove', follow, { capture: true });
  window.addEventListener('mousedown', onMouseDown, { capture: true });
  window.addEventListener('click', onClick, { capture: true });
  window.addEventListener('keydown', onKeyDown, { capture: true });
}
