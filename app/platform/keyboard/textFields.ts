import type { ComponentRef, RefObject } from 'react';
import type { KeyDownEvent, TextInputKeyPressEvent, TextInputProps, View, ViewProps } from 'react-native';

export const fieldFontSize: number = 15;

/** The properties of a field that starts with one line and grows, up to its style's `maxHeight`. */
export const growsWithText: Pick<TextInputProps, 'multiline' | 'rows' | 'style'> = { multiline: true };

/** Does the same where the browser can't. */
export const useGrowth = (_field: RefObject<unknown>, _text: string): void => {};

/**
 * The properties of a view around a field and its buttons: pressing those leaves the focus in the field.
 * `onLeave` hears when the focus goes elsewhere.
 */
export const focusArea = (onLeave?: () => void): Pick<ViewProps, 'onBlur'> => ({ onBlur: onLeave });

/** Focuses a field with the caret behind its text. */
export const focusAtEnd = (field: { focus(): void } | null): void => field?.focus();

/** Answers to a key in a field, or in what is offered for it: the arrows lead from one to the next and back. */
export const followArrows = (
  _event: TextInputKeyPressEvent | KeyDownEvent,
  _field: { focus(): void } | null,
  _offers: ComponentRef<typeof View> | null,
): void => {};

/** Takes the first of what is offered for a field's text. Answers false when nothing is, and nothing on its way. */
export const takeOffer = (_offers: ComponentRef<typeof View> | null): boolean => false;

/**
 * The properties of a field that Enter sends and Escape leaves in the browser. Shift and Enter, and a phone's key, start
 * a line. The arrows lead to what is offered for its text.
 */
export const sendsOnEnter = (
  _send: () => void,
  _leave?: () => void,
  _offers?: RefObject<ComponentRef<typeof View> | null>,
): Pick<TextInputProps, 'onKeyPress' | 'enterKeyHint'> => ({});
