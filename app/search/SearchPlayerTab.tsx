import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';

import { openPicker } from '../core/navigation/openPicker';
import { rootStore } from '../core/rootStore';
import { keyboard } from '../platform/keyboard/keyboard';
import { FilterFactory } from '../players/filters/playerFilters';
import type { ListedPlayer } from '../players/list/listedPlayer';
import { PlayerSearchPage } from '../players/PlayerSearchPage';
import { openPlayerDetails } from '../players/usePlayerLinks';
import { countSearch, type usePlayerSearch } from '../players/usePlayerSearch';
import { SearchPlayerCopilotScreen } from '../tours/tours';

const seasonsWithOnePosition = ['19', '20', '21', '22'];

/** Returns the filter for a tap in a player's details: a nation, club, league, version or position. */
function takeTappedFilters() {
  const results = rootStore.navigation;
  return [
    FilterFactory.fromNation(results.popNationId()),
    FilterFactory.fromClub(results.popClub()),
    FilterFactory.fromLeague(results.popLeagueId()),
    FilterFactory.fromVersion(results.popPlayerVersion()),
    FilterFactory.fromPosition(results.popPosition()),
  ];
}

export const SearchPlayerTab = observer(function SearchPlayerTab(
  page: ReturnType<typeof usePlayerSearch>['page'],
) {
  const navigation = useNavigation();
  const { onAddFilter } = page;
  const showDetails = useCallback(
    (player: ListedPlayer) => {
      if (!navigation.isFocused()) return;
      keyboard.dismiss();
      countSearch(player);
      openPicker(navigation, {
        open: () => openPlayerDetails(navigation, player, { forSearch: true }),
        pop: takeTappedFilters,
        onPicked: (filters) => filters.forEach(onAddFilter),
      });
    },
    [navigation, onAddFilter],
  );

  return (
    <PlayerSearchPage
      {...page}
      platform={rootStore.profile.platform}
      altPositions={!seasonsWithOnePosition.includes(page.season)}
      onPlayerSelected={showDetails}
      filterBarStep={SearchPlayerCopilotScreen.getInstance().getContext('PlayerFilterPanelUpdated')}
    />
  );
});
