import { ApiError } from './ApiError.ts';

/**
 * The listeners to one key are usually the open apps of one user. Apps whose connection broke silently count
 * for some minutes too. Every event costs time for each listener.
 */
const MAX_LISTENERS = 200;

/** Event listeners, grouped by a key such as a user's id. */
export class Listeners<Event> {
  readonly #byKey = new Map<string, Set<(event: Event) => void>>();

  /** Returns the function that removes the listener. */
  add(key: string, listener: (event: Event) => void): () => void {
    const listeners = this.#byKey.get(key) ?? new Set();
    if (listeners.size >= MAX_LISTENERS)
      throw new ApiError('unavailable', 'There are too many listeners already.');
    this.#byKey.set(key, listeners.add(listener));
    return () => {
      if (listeners.delete(listener) && listeners.size === 0) this.#byKey.delete(key);
    };
  }

  /** This often runs outside a request, where an uncaught error of a listener would end the process. */
  emit(key: string, event: Event): void {
    for (const listener of this.#byKey.get(key) ?? []) {
      try {
        listener(event);
      } catch (error) {
        console.error(`A listener to ${key} failed:`, error);
      }
    }
  }

  keys(): string[] {
    return [...this.#byKey.keys()];
  }
}
