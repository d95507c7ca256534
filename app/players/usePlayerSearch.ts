import { useEffect, useState } from 'react';

import { logSearch } from '../core/analytics';
import { rootStore } from '../core/rootStore';
import { useStored } from '../core/storage';
import { hideThemedPicker } from '../ui';
import type { PlayerFilterItem } from './filters/playerFilters';
import { addFilter, onFilterChosen } from './filters/storedFilters';
import { storedSeason } from './storedChoices';

/** What joins the search field of a player search with the page below it: one record to spread over each. */
export function usePlayerSearch(filterMode: boolean, setFilterMode: (on: boolean) => void) {
  const season = useStored(storedSeason).id;
  const [fullname, setFullname] = useState('');
  const [filterText, setFilterText] = useState('');
  useEffect(() => hideThemedPicker, []);
  // The cards of a name are shown unfiltered: with it left in force, the choice would do nothing.
  useEffect(() => onFilterChosen(() => setFullname('')), []);

  return {
    input: {
      type: 'player' as const,
      season,
      filterMode,
      text: filterText,
      searchedName: fullname,
      onSearchStringChange: setFilterText,
      onSelectAutocompleteOption: (_title: string, chosen: string) => setFullname(chosen),
      onFilterIconPress() {
        setFullname('');
        setFilterText('');
        setFilterMode(!filterMode);
      },
    },
    page: {
      season,
      filterMode,
      filterText,
      fullname,
      onAddFilter(filter: PlayerFilterItem) {
        addFilter(filter);
        setFilterText('');
      },
    },
  };
}

/** A search counts when a player is chosen from it. */
export function countSearch({ fullname }: { fullname: string }): void {
  logSearch(fullname);
  rootStore.ad.trackSearchPlayerEvent();
}
