import { afterInteractions } from '../platform/interactions';

/** Like `setTimeout`, but after the delay it waits until nothing moves. `clearTimeout` works during the delay. */
export function smoothTimer<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  delayMs = 0,
  ...args: Args
): ReturnType<typeof setTimeout> {
  return setTimeout(() => afterInteractions(() => action(...args)), delayMs);
}

export const wait = (delayMs: number) => new Promise<void>((resolve) => setTimeout(resolve, delayMs));
