import { ApiError } from './ApiError.ts';

/**
 * To one key: the apps of one user, also those on lines that broke without a word some minutes ago. Each costs time
 * whenever there is news.
 */
const MAX_LISTENERS = 200;

/** Who wants to hear of what, by a key. */
export class Listeners<Event> {
  readonly #byKey = new Map<string, Set<(event: Event) => void>>();

  /** Answers the function that ends the listening. */
  add(key: string, listener: (event: Event) => void): () => void {
    const listeners = this.#byKey.get(key) ?? new Set();
    if (listeners.size >= MAX_LISTENERS)
      throw new ApiError('unavailable', 'There are too many listeners already.');
    this.#byKey.set(key, listeners.add(listener));
    return () => {
      if (listeners.delete(listener) && listeners.size === 0) this.#byKey.delete(key);
    };
  }

  /** Often called outside any request, where one listener's error would end the process. */
  tell(key: string, event: Event): void {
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
