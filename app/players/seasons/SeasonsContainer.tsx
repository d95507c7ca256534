/*
 * Shows a footballer's cards as a paged list of season headings and rows of cards. The paged query
 * collects the cards, `convertToSeasonRows` groups them, and the list draws a heading or a row of
 * grid items for each entry. Taps on a card end in `choose`, which opens the details or, in
 * selector mode, pushes the card to the navigation store.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { PLAYER_SEASONS } from '../../api/documents/players';
import type { PlayerList } from '../../api/generated/playerFragments';
import { chooseLayout } from '../../cards/seasonLayouts';
import type { ScreenProps } from '../../core/navigation/feature';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { SortOrder } from '../../game/enums';
import {
  emptySearchParams,
  idOf,
  makePagingVariables,
  PagingListComponent,
  Text,
  usePagedQuery,
} from '../../ui';
import { playerKey } from '../list/listedPlayer';
import { PlayerGridItem } from '../list/PlayerGridItem';
import { PlayerViewType } from '../list/PlayerViewType';
import { openPlayerDetails, usePlayerLinks } from '../usePlayerLinks';
import { convertToSeasonRows, type SeasonRow } from './seasonRows';

/**
 * The row's type for FlashList, which reuses a row only for another of the same type, here the same layout.
 */
const kindOf = (item: SeasonRow<PlayerList>): string =>
  'title' in item ? 'sectionHeader' : chooseLayout(item.row[0]!).layout;

/** All cards of one footballer, to view or, with `selectorMode`, to pick one. */
export const SeasonsContainer = observer(function SeasonsContainer({
  navigation,
  route,
}: ScreenProps<'seasons'>) {
  const { player, selectorMode } = route.params;
  const { platform } = rootStore.profile;
  const { onPlayerPosts } = usePlayerLinks();
  const handBack = useHandBack();
  const cards = usePagedQuery(PLAYER_SEASONS, {
    variables: { globalId: player.globalId, ...makePagingVariables(21) },
    path: 'players',
    keyOf: playerKey,
  });
  // Groups all loaded cards again and not page by page, so a card from a later page joins its
  // season's existing heading. The memo keeps the same row objects while the items are unchanged.
  const rows = useMemo(() => convertToSeasonRows(cards.items), [cards.items]);

  // Memoized because `renderItem` depends on it: a new function on each render would give the list
  // a new `renderItem` each time too.
  const choose = useCallback(
    (card: PlayerList) => {
      // Plain viewing ends here, so nothing is handed back or pushed to the store.
      if (!selectorMode) return openPlayerDetails(navigation, card);
      handBack(() =>
        rootStore.navigation.pushPlayer({ player: card, filters: [], sortOrder: SortOrder.New }),
      );
    },
    [selectorMode, navigation, handBack],
  );

  // The presence of `title` tells a heading from a row of cards. Cards are keyed by their place in
  // the row, so when FlashList reuses a row for other cards, the grid items update instead of
  // being mounted anew.
  const renderItem = useCallback(
    (item: SeasonRow<PlayerList>) =>
      'title' in item ? (
        <Text role="heading" category="h5" style={styles.heading}>
          {item.title}
        </Text>
      ) : (
        <View style={styles.row}>
          {item.row.map((card, place) => (
            <PlayerGridItem
              key={place}
              item={card}
              viewType={PlayerViewType.GridLarge}
              platform={platform}
              hidePrice
              onPress={choose}
              onComment={choose}
              onPlayerPosts={onPlayerPosts}
            />
          ))}
        </View>
      ),
    [platform, choose, onPlayerPosts],
  );

  // `items` must come after the spread: it replaces the raw cards from the query with the grouped
  // rows, which `keyExtractor`, `getItemType` and `renderItem` expect.
  return (
    <PagingListComponent
      {...cards}
      items={rows}
      empty={emptySearchParams}
      keyExtractor={idOf}
      getItemType={kindOf}
      renderItem={renderItem}
    />
  );
});

const styles = StyleSheet.create({
  heading: { paddingTop: space(4), paddingBottom: space(1), textAlign: 'center' },
  row: { flexDirection: 'row', justifyContent: 'center' },
});
