import { createContext, use, useEffect, useLayoutEffect, useMemo, useState } from 'react';

import type { PictureState } from '../media/captureRules';

export interface Load {
  state: PictureState;
  retry(): void;
}

/** What a scene is drawn for. A live canvas watches the loads; a still drawing starts them itself. */
export interface SceneHost {
  loads?: Set<Load>;
  start?<Value>(key: string, load: () => Promise<Value>): Promise<Value>;
}

export const SceneHostContext = createContext<SceneHost>({});

/** A promise can't be asked whether it has ended, and what is loaded already must be drawn at once. */
const outcomes = new WeakMap<Promise<unknown>, { state: PictureState; value?: unknown }>();

/** Resolves, also after a failure, once `useLoaded` knows the outcome. */
export const noteOutcome = (promise: Promise<unknown>): Promise<unknown> =>
  promise.then(
    (value) => outcomes.set(promise, { state: 'shown', value }),
    () => outcomes.set(promise, { state: 'missing' }),
  );

/**
 * What `load` gives, once it is there; it is asked again when `key` changes, and not without one. Inside a scene,
 * captures and still drawings wait for it and reject when it fails.
 */
export function useLoaded<Value>(key: string | undefined, load: () => Promise<Value>): Value | undefined {
  const { loads, start } = use(SceneHostContext);
  const [attempt, setAttempt] = useState(0);
  const [, setEnded] = useState<Promise<Value>>();
  const promise = useMemo(
    () => (key === undefined ? undefined : start ? start(key, load) : load()),
    // oxlint-disable-next-line react/exhaustive-deps -- The key stands for all that `load` reads.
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
