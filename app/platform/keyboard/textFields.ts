import type { ComponentRef, RefObject } from 'react';
import {
  type KeyDownEvent,
  Platform,
  type TextInputKeyPressEvent,
  type TextInputProps,
  type View,
  type ViewProps,
} from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

export const FIELD_FONT_SIZE: number = 15;

/** The properties of a field that starts with one line and grows, up to its style's `maxHeight`. */
export const growsWithText: Pick<TextInputProps, 'multiline' | 'rows' | 'style'> = { multiline: true };

/** Does the same where the browser can't. */
export const useGrowth = (_field: RefObject<unknown>, _text: string): void => {};

/**
 * The properties of a view around a field and its buttons: pressing those leaves the focus in the field.
 * `onLeave` hears when the focus goes elsewhere.
 */
export const focusArea = (onLeave?: () => void): Pick<ViewProps, 'onBlur'> => ({ onBlur: onLeave });

interface Field {
  focus(): void;
  isFocused(): boolean;
}

/** Focuses a field with the caret behind its text, and brings the keyboard. */
export function focusAtEnd(field: Field | null): void {
  // Android's Back hides the keyboard and leaves the focus, and a field that has it passes over `focus`.
  if (field?.isFocused()) KeyboardController.setFocusTo('current');
  else field?.focus();
}

/** The same in a dialog that has just been shown. */
export function focusInDialog(field: RefObject<Field | null>): void {
  focusAtEnd(field.current);
  if (Platform.OS !== 'android') return;
  // No keyboard comes before the dialog's window has the system's focus, which takes it some frames.
  const insist = () => field.current?.isFocused() && focusAtEnd(field.current);
  for (const ms of [100, 300]) setTimeout(insist, ms);
}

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
