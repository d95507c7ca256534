import { AccessibilityInfo, type StyleProp, type ViewStyle } from 'react-native';

import { uiPriority } from '../../platform/dialogs/uiPriority';
import type { Unsubscribe } from '../../platform/Listeners';

type FlashType = 'success' | 'info' | 'warning' | 'danger';

export interface FlashMessage {
  message: string;
  description?: string;
  /** Without one the bar is neutral. */
  type?: FlashType;
  icon?: FlashType;
  /** For news that is read at a glance: a large title, and both texts in the middle. */
  centred?: boolean;
  style?: StyleProp<ViewStyle>;
  /** In milliseconds; with `Infinity` it stays until it is hidden. */
  duration?: number;
}

const DEFAULT_DURATION_MS = 3500;

let current: FlashMessage | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let giveWay: Unsubscribe | undefined;

function replace(message: FlashMessage | undefined): void {
  clearTimeout(timer);
  current = message;
  const giveEarlierWay = giveWay;
  giveWay = message && uiPriority.claim('message');
  giveEarlierWay?.();
}

/** The one message at the top of the screen, which `FlashMessageHost` draws. A new one replaces it. */
export const flashBar = {
  current: () => current,
  subscribe: uiPriority.subscribe,

  show(message: FlashMessage): void {
    replace(message);
    const { duration = DEFAULT_DURATION_MS, description = '' } = message;
    AccessibilityInfo.announceForAccessibility(`${message.message}. ${description}`);
    if (Number.isFinite(duration)) timer = setTimeout(() => flashBar.hide(message), duration);
  },

  /** Does nothing when another message has taken its place. */
  hide(message: FlashMessage): void {
    if (current === message) replace(undefined);
  },
};
