import { afterInteractions } from '../platform/interactions';

/** Like `setTimeout`, but it also waits until nothing moves. `clearTimeout` works only during the delay. */
export function smoothTimer<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  delayMs = 0,
  ...args: Args
): ReturnType<typeof setTimeout> {
  return setTimeout(() => afterInteractions(() => action(...args)), delayMs);
}

export const wait = (delayMs: number) => new Promise<void>((resolve) => setTimeout(resolve, delayMs));
