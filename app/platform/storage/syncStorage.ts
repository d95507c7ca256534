import { Listeners, type Unsubscribe } from '../Listeners';
import { syncTexts } from './syncTexts';

const changes = new Listeners<string>();
syncTexts.onChangeElsewhere((key) => changes.emit(key));

/** Stores small JSON values. They are read and written synchronously. */
export const syncStorage = {
  get<T>(key: string): T | undefined {
    const text = syncTexts.get(key);
    return text === undefined ? undefined : (JSON.parse(text) as T);
  },
  /** Storing `undefined` removes the key. */
  set(key: string, value: unknown): void {
    if (value === undefined) syncTexts.remove(key);
    else syncTexts.set(key, JSON.stringify(value));
    changes.emit(key);
  },
  remove: (key: string): void => syncStorage.set(key, undefined),
  watch: (key: string, listener: () => void): Unsubscribe =>
    changes.add((changed) => {
      if (changed === key) listener();
    }),
  /**
   * The value as JSON. It is equal while the value is unchanged, but `get` returns a new object each time.
   */
  snapshot: (key: string) => syncTexts.get(key),
  keys: () => syncTexts.keys(),
};
