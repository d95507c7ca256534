import type * as Phone from './textFields';

export const growsWithText = {
  multiline: true,
  rows: 1,
  style: { fieldSizing: 'content' },
} as typeof Phone.growsWithText;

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
  const element = field as HTMLTextAreaElement | null;
  element?.focus();
  element?.setSelectionRange(element.value.length, element.value.length);
};

export const sendsOnEnter: typeof Phone.sendsOnEnter = (send) => ({
  enterKeyHint: 'send',
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    send();
  },
});
