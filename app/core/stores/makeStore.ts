// oxlint-disable-next-line no-restricted-imports -- this is the safe form that all other files use
import { type AnnotationsMap, makeAutoObservable } from 'mobx';

/**
 * `makeAutoObservable` that leaves `#private` members alone. The browser build turns them into hidden
 * properties, on which MobX would stop the app at start; no unit test and no phone shows that.
 *
 * MobX observes `private` fields, but not `#private` ones. So use `private` for state that a getter or an
 * observer reads, and `#` for everything else, such as services and timers.
 */
export function makeStore<Store extends object, Private extends PropertyKey = never>(
  store: Store,
  overrides?: AnnotationsMap<Store, NoInfer<Private>>,
  options?: { autoBind: boolean },
): void {
  const hidden = Object.getOwnPropertyNames(store).filter((key) => key.startsWith('__private_'));
  const leftAlone = Object.fromEntries(hidden.map((key) => [key, false]));
  makeAutoObservable(store, { ...leftAlone, ...overrides } as AnnotationsMap<Store, never>, options);
}
