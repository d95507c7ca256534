import { AccessibilityInfo, type StyleProp, type ViewStyle } from 'react-native';

import { uiPriority } from '../../platform/dialogs/uiPriority';
import type { Unsubscribe } from '../../platform/Listeners';

type FlashType = 'success' | 'info' | 'warning' | 'danger';

export interface FlashMessage {
  message: string;
  description?: string;
  /** The bar is neutral without a type. */
  type?: FlashType;
  icon?: FlashType;
  /** Makes the title large and centres both texts. */
  centred?: boolean;
  style?: StyleProp<ViewStyle>;
  /** In milliseconds; with `Infinity` it stays until it is hidden. */
  duration?: number;
}

const DEFAULT_DURATION_MS = 3500;

let current: FlashMessage | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let releasePriority: Unsubscribe | undefined;

function replace(message: FlashMessage | undefined): void {
  clearTimeout(timer);
  current = message;
  const releasePrevious = releasePriority;
  releasePriority = message && uiPriority.claim('message');
  releasePrevious?.();
}

/** The message at the top of the screen, rendered by `FlashMessageHost`. A new message replaces it. */
export const flashBar = {
  current: () => current,
  subscribe: uiPriority.subscribe,

  show(message: FlashMessage): void {
    replace(message);
    const { duration = DEFAULT_DURATION_MS, description = '' } = message;
    AccessibilityInfo.announceForAccessibility(`${message.message}. ${description}`);
    if (Number.isFinite(duration)) timer = setTimeout(() => flashBar.hide(message), duration);
  },

  /** Does nothing if another message has replaced this one. */
  hide(message: FlashMessage): void {
    if (current === message) replace(undefined);
  },
};
