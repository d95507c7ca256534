import { useCallback, useLayoutEffect, useRef } from 'react';

/** One lasting function that calls the newest `action`: an animation holds on to the function it began with. */
export function useLatest<Args extends unknown[], Result>(action: (...args: Args) => Result) {
  const latest = useRef(action);
  useLayoutEffect(() => {
    latest.current = action;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
