import { useEffectEvent, useLayoutEffect } from 'react';

import type * as Phones from './useEscapeKey';

const listeners: ((event: KeyboardEvent) => void)[] = [];

export const useEscapeKey: typeof Phones.useEscapeKey = (onEscape) => {
  const handleEscape = useEffectEvent(onEscape);
  useLayoutEffect(() => {
    function listen({ key }: KeyboardEvent) {
      if (key === 'Escape' && listeners.at(-1) === listen) handleEscape();
    }
    listeners.push(listen);
    document.addEventListener('keyup', listen);
    return () => {
      listeners.splice(listeners.indexOf(listen), 1);
      document.removeEventListener('keyup', listen);
    };
  }, []);
};
