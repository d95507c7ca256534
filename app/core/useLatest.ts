import { useCallback, useLayoutEffect, useRef } from 'react';

/** Returns a stable function that calls the latest `action`: animations keep the function they began with. */
export function useLatest<Args extends unknown[], Result>(action: (...args: Args) => Result) {
  const latest = useRef(action);
  useLayoutEffect(() => {
    latest.current = action;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
