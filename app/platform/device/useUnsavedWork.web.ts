import { useEffect } from 'react';

import type * as Phones from './useUnsavedWork';

const ask = (event: BeforeUnloadEvent) => event.preventDefault();

export const useUnsavedWork: typeof Phones.useUnsavedWork = (unsaved) => {
  useEffect(() => {
    if (!unsaved) return;
    addEventListener('beforeunload', ask);
    return () => removeEventListener('beforeunload', ask);
  }, [unsaved]);
};
