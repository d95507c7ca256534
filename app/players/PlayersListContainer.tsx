import { observer } from 'mobx-react-lite';
import { useCallback, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '../core/navigation/feature';
import { navigate } from '../core/navigation/navigate';
import { openPicker } from '../core/navigation/openPicker';
import { SquadNavigatorNodes } from '../core/navigation/routes';
import { useHandBack } from '../core/navigation/useHandBack';
import { rootStore } from '../core/rootStore';
import { screenTitle } from '../ui/controls/screenTitle';
import { TagsView } from './filters/TagsView';
import type { ListedPlayer } from './list/listedPlayer';
import { PlayersNavigationButton } from './list/PlayersNavigationButton';
import { PlayerSearchPage } from './PlayerSearchPage';
import { SearchInput } from './SearchInput';
import { SeasonButton } from './seasons/SeasonButton';
import { storedSortOrder } from './storedChoices';
import { countSearch, usePlayerSearch } from './usePlayerSearch';

type Props = ScreenProps<'playersList' | 'playersListInternal'>;

/** The player picker. Open it with `pickPlayer`. */
export function PlayersListContainer(props: Props) {
  const { navigation } = props;
  const { filters, fantasy } = props.route.params ?? {};

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: screenTitle(HEADER_ACTIONS),
      headerRight: () => (
        <View style={styles.actions}>
          {!fantasy && <SeasonButton />}
          <PlayersNavigationButton />
        </View>
      ),
    });
  }, [navigation, fantasy]);

  // React Navigation may reuse this screen for another slot, so the key resets its state.
  return <PlayersList key={JSON.stringify(filters)} {...props} />;
}

const PlayersList = observer(function PlayersList({ navigation, route }: Props) {
  const { altPositions, fantasy, platform, currentSquad, showCareerButton } = route.params ?? {};
  const [filterMode, setFilterMode] = useState(false);
  const { chips, input, page } = usePlayerSearch(filterMode, setFilterMode, route.params);
  const { filters } = page;
  const handBack = useHandBack();

  const choose = useCallback(
    (player: ListedPlayer) =>
      handBack(() => {
        countSearch(player);
        rootStore.navigation.pushPlayer({
          player,
          filters: [...filters],
          sortOrder: storedSortOrder.get(),
        });
      }),
    [handBack, filters],
  );

  const chooseFromCareer = useCallback(
    (player: ListedPlayer) =>
      openPicker(navigation, {
        open: () => navigate(navigation, SquadNavigatorNodes.Seasons, { player, selectorMode: true }),
        pop: rootStore.navigation.popPlayer,
        onPicked: (picked) => choose(picked.player),
      }),
    [navigation, choose],
  );

  return (
    <>
      <TagsView {...chips} />
      <SearchInput {...input} focusAfter={200}>
        <PlayerSearchPage
          {...page}
          {...{ altPositions, fantasy, currentSquad }}
          platform={platform ?? rootStore.profile.platform}
          onPlayerSelected={choose}
          onShowCareer={showCareerButton ? chooseFromCareer : undefined}
        />
      </SearchInput>
    </>
  );
});

/** The width of the season button and the view button in the header. */
const HEADER_ACTIONS = 116;

const styles = StyleSheet.create({ actions: { flexDirection: 'row', alignItems: 'center' } });
