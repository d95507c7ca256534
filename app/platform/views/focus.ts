import type { ComponentRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

import type { Unsubscribe } from '../Listeners';

// Keeps the keyboard's focus in the browser, which loses it when the focused control is removed or covered.
// Phones do this by themselves.

/** The controls that have had the focus on a screen, the latest last. */
export type FocusTrail = Set<object>;

/**
 * Call it when a screen comes to the front. After "Back", the focus returns to the control that opened the
 * other screen. On a new screen, the title gets the focus, so that screen readers read it.
 */
export const enterScreen = (_trail: FocusTrail): void => {};

/** Call it when a dialog has closed. */
export const returnFocus = (): void => {};

/**
 * Moves the focus into a dialog, and back when the result is called. `aria-modal` dialogs trap the Tab key.
 */
export const takeFocus = (_dialog: ComponentRef<typeof View> | null): Unsubscribe => returnFocus;

/** For a layout effect of a row of buttons. When another row replaces it, that row gets the focus. */
export const inheritFocus = (_row: ComponentRef<typeof View> | null): Unsubscribe => returnFocus;

/** Whether the user navigates by keyboard. */
export const leadsByKeys = (): boolean => false;

/** Moves the focus of the keyboard and of screen readers to a control. */
export function focusOn(control: ComponentRef<typeof View> | null): void {
  if (control) AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
}
