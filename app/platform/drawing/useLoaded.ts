import { createContext, use, useEffect, useLayoutEffect, useMemo, useState } from 'react';

import type { PictureState } from '../media/captureRules';

export interface Load {
  state: PictureState;
  retry(): void;
}

/** What renders a scene: a live canvas, which watches `loads`, or a still drawing, which has `start`. */
export interface SceneHost {
  loads?: Set<Load>;
  start?<Value>(key: string, load: () => Promise<Value>): Promise<Value>;
}

export const SceneHostContext = createContext<SceneHost>({});

/** The results of settled promises. Read synchronously, so that the first render has all loaded pictures. */
const outcomes = new WeakMap<Promise<unknown>, { state: PictureState; value?: unknown }>();

/** Stores the promise's result for `useLoaded`. Resolves even if the promise rejects. */
export const noteOutcome = (promise: Promise<unknown>): Promise<unknown> =>
  promise.then(
    (value) => outcomes.set(promise, { state: 'shown', value }),
    () => outcomes.set(promise, { state: 'missing' }),
  );

/**
 * Returns the result of `load`, or undefined while it loads. Loads again when `key` changes, and loads
 * nothing without a key. Inside a scene, captures and still drawings wait for the result and reject if it
 * fails.
 */
export function useLoaded<Value>(key: string | undefined, load: () => Promise<Value>): Value | undefined {
  const { loads, start } = use(SceneHostContext);
  const [attempt, setAttempt] = useState(0);
  const [, setEnded] = useState<Promise<Value>>();
  const promise = useMemo(
    () => (key === undefined ? undefined : start ? start(key, load) : load()),
    // oxlint-disable-next-line react/exhaustive-deps -- The key covers everything that `load` reads.
    [key, start, attempt],
  );
  const { state = 'loading', value } = (promise && outcomes.get(promise)) ?? {};

  useEffect(() => {
    if (!promise || state !== 'loading') return;
    let wanted = true;
    void noteOutcome(promise).then(() => wanted && setEnded(promise));
    return () => {
      wanted = false;
    };
  }, [promise, state]);

  useLayoutEffect(() => {
    if (!promise || !loads) return;
    const entry: Load = {
      state,
      retry() {
        entry.state = 'loading';
        setAttempt((count) => count + 1);
      },
    };
    loads.add(entry);
    return () => void loads.delete(entry);
  }, [promise, state, loads, attempt]);

  return value as Value | undefined;
}
