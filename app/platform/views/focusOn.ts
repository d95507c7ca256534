import type { ComponentRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Takes the keys and a screen reader to a control. */
export function focusOn(control: ComponentRef<typeof View> | null): void {
  if (control) AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
}
