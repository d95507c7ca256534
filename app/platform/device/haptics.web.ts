import type * as Phones from './haptics';

const IMPACT_MS = 10;
const NOTIFICATION_MS = 40;

export const haptics: typeof Phones.haptics = {
  // Safari and Firefox have no `vibrate`, and on computers it does nothing.
  play: (pattern) => void navigator.vibrate?.(pattern.startsWith('impact') ? IMPACT_MS : NOTIFICATION_MS),
};
