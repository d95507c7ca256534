import { reaction } from 'mobx';
import { useEffect, useEffectEvent } from 'react';

/** Calls `onRise` whenever a store's counter rises: `useOnIncrement(() => cache.profile, refetch)`. */
export function useOnIncrement(
  counter: () => number,
  onRise: () => unknown,
  { alsoEarlier = false } = {},
): void {
  const read = useEffectEvent(counter);
  const handleRise = useEffectEvent(onRise);
  useEffect(
    () =>
      reaction(
        () => read(),
        (count) => count > 0 && handleRise(),
        { fireImmediately: alsoEarlier },
      ),
    [alsoEarlier],
  );
}
