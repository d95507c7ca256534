import { StyleSheet, View } from 'react-native';

import { type CopilotContext, Step } from '../ui';
import { FilterList } from './filters/FilterList';
import { FilterView } from './filters/FilterView';
import type { PlayerFilterItem } from './filters/playerFilters';
import { SearchPlayerList, type SearchPlayerListProps } from './list/SearchPlayerList';

interface Props extends SearchPlayerListProps {
  filterMode: boolean;
  filterText: string;
  onReplaceFilters(type: string, replacements: readonly PlayerFilterItem[]): void;
  filterBarStep?: CopilotContext;
}

/** Everything below the search field: the players found (in filter mode, the filters) and the filter bar. */
export function PlayerSearchPage({
  filterMode,
  filterText,
  onReplaceFilters,
  filterBarStep,
  ...search
}: Props) {
  const { season, filters, onAddFilter } = search;
  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        {filterMode ? (
          <FilterList season={season} text={filterText} onFilterSelected={onAddFilter} />
        ) : (
          <SearchPlayerList {...search} />
        )}
      </View>
      <Step context={filterBarStep}>
        <FilterView {...{ season, filters, onAddFilter, onReplaceFilters }} />
      </Step>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
