import { Listeners, type Unsubscribe } from '../Listeners';
import { instantTexts } from './instantTexts';

/** Small values that keep their type and are there at once. */
export interface QuickStorage {
  get<T>(key: string): T | undefined;
  /** Storing `undefined` removes the key. */
  set(key: string, value: unknown): void;
  remove(key: string): void;
  watch(key: string, listener: () => void): Unsubscribe;
  /** The value as JSON: equal for as long as the value is, while `get` makes a new object each time. */
  snapshot(key: string): string | undefined;
  keys(): string[];
}

const changes = new Listeners<string>();
instantTexts.onChangeElsewhere((key) => changes.emit(key));

export const quickStorage: QuickStorage = {
  get<T>(key: string) {
    const text = instantTexts.get(key);
    return text === undefined ? undefined : (JSON.parse(text) as T);
  },
  set(key, value) {
    if (value === undefined) instantTexts.remove(key);
    else instantTexts.set(key, JSON.stringify(value));
    changes.emit(key);
  },
  remove: (key) => quickStorage.set(key, undefined),
  watch: (key, listener) =>
    changes.add((changed) => {
      if (changed === key) listener();
    }),
  snapshot: (key) => instantTexts.get(key),
  keys: () => instantTexts.keys(),
};
