import { judgeClick, type Press, type Verdict } from './clickRules';
import { findDoubleTaps, SecondTaps } from './doubleTaps';
import { MIN_DRAG } from './tapLimits';
import type * as Phones from './taps';

/** Marks elements that move with a drag. */
const DRAGS = 'data-drags';

type Followed = Omit<Press, 'drags' | 'lands'> & { x: number; y: number; on?: Element };

const taps = new SecondTaps();
const repeats = findDoubleTaps();
/** The latest press. It is kept until the next one, because its click comes later. */
let press: Followed = { x: 0, y: 0, byMouse: false, isSecondTap: false, targetChanged: false, moved: false };

export const dropSecondTap: typeof Phones.dropSecondTap = () => {
  taps.watch();
  press.targetChanged = true;
};

export const isTapDropped: typeof Phones.isTapDropped = () => press.isSecondTap;

export const rootTouches: typeof Phones.rootTouches = {};

export const ownTarget = { onClick() {} } as typeof Phones.ownTarget;

export const dropClicksAfterDrags: typeof Phones.dropClicksAfterDrags = (view, wanted = true) =>
  void (view as HTMLElement | null)?.toggleAttribute(DRAGS, wanted);

function onPointerDown({ clientX: x, clientY: y, timeStamp: time, pointerType, target }: PointerEvent): void {
  const byMouse = pointerType === 'mouse';
  const isSecondTap = !byMouse && taps.drops(repeats({ x, y, time }));
  press = { x, y, on: target as Element, byMouse, isSecondTap, targetChanged: false, moved: false };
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
  // Clicks by a key or a screen reader have the `detail` 0.
  if (detail === 0) return 'counts';
  const element = target as Element;
  // Only `click`: a `mousedown` gives a field the focus, even if the finger trembles.
  const drags = type === 'click' && !!element.closest(`[${DRAGS}]`);
  return judgeClick({ ...press, drags, lands: whereLands(element) });
}

function swallow(event: Event): void {
  event.stopPropagation();
  // By default the browser takes the focus from a field, or follows a tab's link, which restarts the app.
  event.preventDefault();
}

function onMouseDown(event: MouseEvent): void {
  // For a mouse, the system counts the clicks.
  if (press.byMouse) press.isSecondTap = taps.drops(event.detail > 1);
  // A backdrop reacts to `mousedown`, not to `click`.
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

/**
 * A backdrop reacts to touch events. All events of a touch are stopped, because React Native's responders
 * can't handle a part of them.
 */
const dropTouch = (event: TouchEvent) => press.isSecondTap && event.stopPropagation();

/** The text field in which the user pressed the key that is held now. */
let typesIn: EventTarget | undefined;

/**
 * Ignores the repeats of a held Enter or Space key. They would press whatever has the focus now, such as a
 * button of the dialog that the first press opened.
 */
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
