import { useCallback, useEffect, useState } from 'react';

import { logAddFilter, logSearch } from '../core/analytics';
import { rootStore } from '../core/rootStore';
import { useStored } from '../core/storage';
import { hideThemedPicker } from '../ui';
import { mergeFilter, type PlayerFilterItem, withoutFilter, withoutType } from './filters/playerFilters';
import { useFilters } from './filters/useFilters';
import { storedSeason } from './storedChoices';

/** The shared state of a player search, as props for each of its parts. */
export function usePlayerSearch(
  filterMode: boolean,
  setFilterMode: (on: boolean) => void,
  picker: { filters?: readonly PlayerFilterItem[]; fantasy?: boolean } = {},
) {
  const chosenSeason = useStored(storedSeason).id;
  // Fantasy squads use the current season only.
  const season = picker.fantasy ? rootStore.currentSeason.id : chosenSeason;
  const [filters, changeFilters] = useFilters(picker.filters);
  const [fullname, setFullname] = useState('');
  const [filterText, setFilterText] = useState('');
  useEffect(() => hideThemedPicker, []);

  /** Accepts the result of `FilterFactory`, which may be undefined. */
  const onAddFilter = useCallback(
    (filter: PlayerFilterItem | undefined) => {
      if (!filter) return;
      logAddFilter(filter);
      changeFilters((now) => mergeFilter(now, filter));
      setFilterText('');
      // Clears the name, since filters don't apply to the cards of a chosen name.
      setFullname('');
    },
    [changeFilters],
  );

  return {
    chips: {
      tags: filters,
      deleteTag: (filter: PlayerFilterItem) => changeFilters((now) => withoutFilter(now, filter)),
    },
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
      filters,
      filterMode,
      filterText,
      fullname,
      onAddFilter,
      onReplaceFilters(type: string, replacements: readonly PlayerFilterItem[]) {
        changeFilters((now) => [...withoutType(now, type), ...replacements]);
        if (replacements.length > 0) setFullname('');
      },
    },
  };
}

/** A search is counted when the user chooses a player from it. */
export function countSearch({ fullname }: { fullname: string }): void {
  logSearch(fullname);
  rootStore.ad.trackSearchPlayerEvent();
}
