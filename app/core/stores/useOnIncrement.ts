import { reaction } from 'mobx';
import { useEffect, useEffectEvent } from 'react';

/** Answers each rise of a store's counter while the component is there: `useOnIncrement(() => cache.profile, refetch)`. */
export function useOnIncrement(
  counter: () => number,
  onRise: () => unknown,
  { alsoEarlier = false } = {},
): void {
  const read = useEffectEvent(counter);
  const answer = useEffectEvent(onRise);
  useEffect(
    () =>
      reaction(
        () => read(),
        (count) => count > 0 && answer(),
        { fireImmediately: alsoEarlier },
      ),
    [alsoEarlier],
  );
}
