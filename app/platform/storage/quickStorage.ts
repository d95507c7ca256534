import { Listeners, type Unsubscribe } from '../Listeners';
import { instantTexts } from './instantTexts';

const changes = new Listeners<string>();
instantTexts.onChangeElsewhere((key) => changes.emit(key));

/** Small values that keep their type and are there at once. */
export const quickStorage = {
  get<T>(key: string): T | undefined {
    const text = instantTexts.get(key);
    return text === undefined ? undefined : (JSON.parse(text) as T);
  },
  /** Storing `undefined` removes the key. */
  set(key: string, value: unknown): void {
    if (value === undefined) instantTexts.remove(key);
    else instantTexts.set(key, JSON.stringify(value));
    changes.emit(key);
  },
  remove: (key: string): void => quickStorage.set(key, undefined),
  watch: (key: string, listener: () => void): Unsubscribe =>
    changes.add((changed) => {
      if (changed === key) listener();
    }),
  /** The value as JSON: equal for as long as the value is, while `get` makes a new object each time. */
  snapshot: (key: string) => instantTexts.get(key),
  keys: () => instantTexts.keys(),
};
