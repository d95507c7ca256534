import { useCallback, useState } from 'react';

import { useStored } from '../../core/storage';
import { type Filters, mergeFilters } from './playerFilters';
import { selectedFilters } from './storedFilters';

/** The filters of one search: the user's own, merged with those proposed to this search only. */
export function useFilters(proposed: Filters = []) {
  const own = useStored(selectedFilters);
  const [merged, setMerged] = useState<Filters | undefined>(() =>
    proposed.length > 0 ? mergeFilters(own, proposed) : undefined,
  );
  const change = useCallback((step: (filters: Filters) => Filters) => {
    setMerged((filters) => filters && step(filters));
    selectedFilters.update(step);
  }, []);
  return [merged ?? own, change] as const;
}
