import { useCallback, useState } from 'react';

import { useStored } from '../../core/storage';
import { type Filters, mergeFilters } from './playerFilters';
import { selectedFilters } from './storedFilters';

/** The filters of one search. What is proposed to it lies over the user's own there, and ends with it. */
export function useFilters(proposed: Filters = []) {
  const own = useStored(selectedFilters);
  const [covering, setCovering] = useState<Filters | undefined>(() =>
    proposed.length > 0 ? mergeFilters(own, proposed) : undefined,
  );
  const change = useCallback((step: (filters: Filters) => Filters) => {
    setCovering((filters) => filters && step(filters));
    selectedFilters.update(step);
  }, []);
  return [covering ?? own, change] as const;
}
