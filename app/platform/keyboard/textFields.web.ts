import { useLayoutEffect } from 'react';

import type * as Phone from './textFields';

// An iPhone enlarges the page around a field with a smaller font.
export const FIELD_FONT_SIZE: typeof Phone.FIELD_FONT_SIZE = 16;

export const growsWithText = {
  multiline: true,
  rows: 1,
  style: { fieldSizing: 'content' },
} as typeof Phone.growsWithText;

function fitToText(element: HTMLElement): void {
  element.style.height = 'auto';
  element.style.height = `${element.scrollHeight}px`;
}

export const useGrowth: typeof Phone.useGrowth = (field, text) =>
  useLayoutEffect(() => {
    if (!CSS.supports('field-sizing', 'content')) fitToText(field.current as HTMLElement);
  }, [field, text]);

export const focusArea: typeof Phone.focusArea = (onLeave) => ({
  onMouseDown(event: MouseEvent) {
    if (!(event.target as Element).matches('input, textarea')) event.preventDefault();
  },
  onBlur(event) {
    const { currentTarget, relatedTarget } = event as unknown as FocusEvent;
    // A look into another window blurs the field too, and must not cost the text.
    if (document.hasFocus() && !(currentTarget as Node).contains(relatedTarget as Node | null)) onLeave?.();
  },
});

export const focusAtEnd: typeof Phone.focusAtEnd = (field) => {
  const element = field as unknown as HTMLTextAreaElement | null;
  element?.focus();
  element?.setSelectionRange(element.value.length, element.value.length);
};

export const focusInDialog: typeof Phone.focusInDialog = (field) => focusAtEnd(field.current);

export const followArrows: typeof Phone.followArrows = (event, field, offers) => {
  const step = { ArrowDown: 1, ArrowUp: -1 }[event.nativeEvent.key];
  if (!step || !offers) return;
  // The page would scroll as well.
  event.preventDefault();
  const list = offers as unknown as HTMLElement;
  const stops = [field as HTMLElement, ...list.querySelectorAll<HTMLElement>('[role=button]')];
  const next = stops.indexOf(document.activeElement as HTMLElement) + step;
  stops.at(next % stops.length)?.focus();
};

export const takeOffer: typeof Phone.takeOffer = (offers) => {
  const list = offers as unknown as HTMLElement | null;
  const first = list?.querySelector<HTMLElement>('[role=button]');
  first?.click();
  return !!(first ?? list?.querySelector('[role=progressbar]'));
};

export const sendsOnEnter: typeof Phone.sendsOnEnter = (send, leave, offers) => ({
  enterKeyHint: 'send',
  onKeyPress(event) {
    followArrows(event, event.target as unknown as HTMLElement, offers?.current ?? null);
    const { key, shiftKey, isComposing, repeat } = event.nativeEvent as unknown as KeyboardEvent;
    if (key === 'Escape' && !isComposing) leave?.();
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    // The next text that waits may stand there by now.
    if (!repeat) send();
  },
});
