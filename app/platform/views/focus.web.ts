import type * as Phones from './focus';

const FIELDS = 'input, textarea';
const BUTTONS = 'button, a[href], [tabindex="0"]';

let trail: Phones.FocusTrail = new Set();
/** Until somebody has used the page there is no focus to lose. */
let isUsed = false;

const isSeen = (element: Element): boolean => element.checkVisibility({ visibilityProperty: true });

const findSeen = (place: ParentNode, selector: string): HTMLElement[] =>
  [...place.querySelectorAll<HTMLElement>(selector)].filter(isSeen);

const isLost = (): boolean => document.activeElement === document.body || !isSeen(document.activeElement!);

function focus(element: HTMLElement | undefined): boolean {
  element?.focus({ preventScroll: true });
  return document.activeElement === element;
}

function retrace(): boolean {
  // A field that took it back would raise a phone's keyboard.
  return ([...trail].reverse() as HTMLElement[]).some(
    (element) => !element.matches(FIELDS) && focus(element),
  );
}

/** Each screen begins with its title, or with the way back while that is unknown. */
function focusBeginning(): void {
  const [title] = findSeen(document, 'h1:not(:empty)');
  if (title) title.tabIndex = -1;
  focus(title ?? findSeen(document, BUTTONS).find((button) => button.role !== 'tab'));
}

export const returnFocus: typeof Phones.returnFocus = () => {
  if (isUsed && isLost() && !retrace()) focusBeginning();
};

export const enterScreen: typeof Phones.enterScreen = (own) => {
  trail = own;
  // Only in the next frame does the header hold what the screen has put there.
  requestAnimationFrame(() => {
    if (trail !== own) return;
    returnFocus();
    // A tab keeps the focus when it is pressed. After a tip it gets that back.
    if (!isLost()) own.add(document.activeElement!);
  });
};

export const takeFocus: typeof Phones.takeFocus = (view) => {
  const dialog = view as unknown as HTMLElement;

  function turnAround(event: KeyboardEvent) {
    if (event.key !== 'Tab') return;
    const focused = document.activeElement!;
    const stops = findSeen(dialog, `${FIELDS}, ${BUTTONS}`);
    const [from, to] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
    const isElsewhere = !dialog.contains(focused) && !focused.closest('[aria-modal="true"]');
    if ((focused === from || isElsewhere) && focus(to)) event.preventDefault();
  }

  focus(findSeen(dialog, BUTTONS)[0]);
  if (dialog.ariaModal === 'true') document.addEventListener('keydown', turnAround);
  return () => {
    document.removeEventListener('keydown', turnAround);
    returnFocus();
  };
};

let hasHeir = false;

export const inheritFocus: typeof Phones.inheritFocus = (view) => {
  const row = view as unknown as HTMLElement;
  if (hasHeir) focus(findSeen(row, BUTTONS)[0]);
  return () => {
    hasHeir = row.contains(document.activeElement);
    // The next row comes in the same drawing, if there is one.
    queueMicrotask(() => (hasHeir = false));
  };
};

export const focusOn: typeof Phones.focusOn = (control) => (control as HTMLElement | null)?.focus();

let byKeys = false;
let byFinger = false;

export const leadsByKeys: typeof Phones.leadsByKeys = () => byKeys;

/** Only for keys does the page show where the focus is. */
function leadBy(keys: boolean): void {
  byKeys = document.documentElement.toggleAttribute('data-by-keys', keys);
}

function onPointerDown({ pointerType }: PointerEvent): void {
  byFinger = pointerType !== 'mouse';
  leadBy(false);
}

function onKeyDown({ key }: KeyboardEvent): void {
  // A finger's keyboard is on the screen, and has no such key.
  if (!byFinger || key === 'Tab') leadBy(true);
}

/** What had the focus may be gone: a row that was deleted, a button whose work is done. */
function onFocusOut({ relatedTarget }: FocusEvent): void {
  if (byKeys && !relatedTarget) requestAnimationFrame(() => document.hasFocus() && returnFocus());
}

function onFocusIn({ target }: FocusEvent): void {
  isUsed = true;
  // A row that is gone would stay in memory, with all that its list has drawn.
  for (const element of trail) if (!(element as Element).isConnected) trail.delete(element);
  trail.delete(target!);
  trail.add(target!);
}

if (typeof document !== 'undefined') {
  document.addEventListener('pointerdown', onPointerDown, { capture: true });
  document.addEventListener('keydown', onKeyDown, { capture: true });
  document.addEventListener('focusout', onFocusOut);
  document.addEventListener('focusin', onFocusIn);
}
