import type { StyleProp, ViewStyle } from 'react-native';

import { rightOfWay } from '../../platform/dialogs/rightOfWay';
import type { Unsubscribe } from '../../platform/Listeners';

export type FlashType = 'success' | 'info' | 'warning' | 'danger';
export type FlashColors = Record<FlashType, string>;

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
/** What is told this shortly before the screen changes came with the change, such as the thanks for a report. */
const CAME_WITH_CHANGE_MS = 1000;

let current: FlashMessage | undefined;
let shownAt: number | undefined;
let colors: FlashColors | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let giveWay: Unsubscribe | undefined;

/** The time runs from when the message can be seen. */
function startTime(): void {
  const message = flashBar.current();
  if (!message || shownAt !== undefined) return;
  shownAt = Date.now();
  const { duration = DEFAULT_DURATION_MS } = message;
  if (Number.isFinite(duration)) timer = setTimeout(() => flashBar.hide(message), duration);
}

function replace(message: FlashMessage | undefined): void {
  clearTimeout(timer);
  shownAt = undefined;
  current = message;
  const giveEarlierWay = giveWay;
  giveWay = message && rightOfWay.claim('message');
  giveEarlierWay?.();
}

/** The one message at the top of the screen, which `FlashMessageHost` draws. A new one replaces it. */
export const flashBar = {
  /** It comes after an open dialog, but stays over one that opens later: that may be the next try of what has failed. */
  current: () => (shownAt !== undefined || rightOfWay.isFree('message') ? current : undefined),
  colors: () => colors,
  subscribe: rightOfWay.subscribe,
  show: (message: FlashMessage): void => replace(message),

  /** Does nothing when another message has taken its place. */
  hide(message: FlashMessage): void {
    if (current === message) replace(undefined);
  },

  /** Another screen is in front. Information was about the one before. */
  screenChanged(): void {
    const hasBeenSeen = shownAt !== undefined && Date.now() - shownAt > CAME_WITH_CHANGE_MS;
    if (current?.type === 'info' && hasBeenSeen) replace(undefined);
  },
};

rightOfWay.subscribe(startTime);

export function setFlashColors(newColors: FlashColors): void {
  colors = newColors;
}
