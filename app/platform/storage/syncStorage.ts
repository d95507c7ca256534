import { Listeners, type Unsubscribe } from '../Listeners';
import { syncTexts } from './syncTexts';

const changes = new Listeners<string>();
syncTexts.onChangeElsewhere((key) => changes.emit(key));

/** Small values that keep their type and are there at once. */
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
  /** The value as JSON: equal for as long as the value is, while `get` makes a new object each time. */
  snapshot: (key: string) => syncTexts.get(key),
  keys: () => syncTexts.keys(),
};
