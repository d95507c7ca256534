import type { ComponentRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

import type { Unsubscribe } from '../Listeners';

// The browser's focus is lost with the control that had it, be it removed or covered. Phones look after theirs.

/** What has had the focus on a screen, the latest last. */
export type FocusTrail = Set<object>;

/**
 * Tells that a screen has come to the front. Going back returns the focus to the control that led away; a new screen
 * has it on its title, which screen readers then read.
 */
export const enterScreen = (_trail: FocusTrail): void => {};

/** For when a dialog has gone. */
export const returnFocus = (): void => {};

/** Moves the focus into a dialog, and back at the end. One that is `aria-modal` keeps the Tab key inside. */
export const takeFocus = (_dialog: ComponentRef<typeof View> | null): Unsubscribe => returnFocus;

/** For a layout effect of a row of buttons. When another row takes its place, the keys go on there. */
export const inheritFocus = (_row: ComponentRef<typeof View> | null): Unsubscribe => returnFocus;

/** Whether the user goes from control to control by keys. */
export const leadsByKeys = (): boolean => false;

/** Takes the keys and a screen reader to a control. */
export function focusOn(control: ComponentRef<typeof View> | null): void {
  if (control) AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
}
