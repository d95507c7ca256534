/*
 * Merges two sources into one grid: packs, which are queried only for the signed-in user's own id,
 * and the paged cards of any user. Each entry's `__typename` selects its key, its item type and
 * its component. Paging, refetching and errors come from the cards' query alone, and the packs are
 * just put in front of its items.
 */
import { useQuery } from '@apollo/client/react';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { USER_PLAYERS } from '../../api/documents/players';
import { CURRENT_USER_PACKS_AND_REWARDS_QUERY } from '../../api/documents/users';
import type { PlayerList } from '../../api/generated/playerFragments';
import type { Pack } from '../../api/generated/rewards';
import { remotePackIcon } from '../../cards/cardSources';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { playerKey } from '../../players/list/listedPlayer';
import { GRID_COLUMNS, PlayerGridItem, useGridCardSize } from '../../players/list/PlayerGridItem';
import { PlayerViewType } from '../../players/list/PlayerViewType';
import { usePlayerLinks } from '../../players/usePlayerLinks';
import {
  emptySearchParams,
  LoadFailure,
  PagingListComponent,
  Picture,
  Text,
  Touchable,
  usePagedQuery,
} from '../../ui';
import { userPlayersVariables } from './openUserPack';

type Entry = Pack | PlayerList;

/**
 * The prefix keeps packs and cards apart in the shared list: a pack with the id 7 gets the key
 * `pack_7`.
 */
const keyOf = (entry: Entry) => (entry.__typename === 'Pack' ? `pack_${entry.id}` : playerKey(entry));
/**
 * Tells the list which cells are alike, so that it doesn't recycle a pack's cell for a card, which
 * has a different layout.
 */
const kindOf = (entry: Entry) => entry.__typename;

interface Props {
  userId: string;
  platform: string;
  onPress(player: PlayerList): void;
  onEdit(player: PlayerList): void;
  onOpenPack(pack: Pack): void;
}

/** A user's cards. The user's own grid starts with their unopened packs. */
export function UserPlayersAndPacks({ userId, platform, onPress, onEdit, onOpenPack }: Props) {
  const { onComment, onPlayerPosts } = usePlayerLinks();
  const isOwn = userId === rootStore.auth.uid;
  const { data } = useQuery(CURRENT_USER_PACKS_AND_REWARDS_QUERY, { skip: !isOwn });
  // Falls back to an empty array for other users, while the query loads and when it returns no
  // user, because the code below spreads it and reads its length.
  const packs = (isOwn && data?.user?.packs) || [];
  // Opening a pack refetches this query with the same `userPlayersVariables`. Different variables
  // here would cut the grid off from that refetch.
  const cards = usePagedQuery(USER_PLAYERS, {
    variables: userPlayersVariables(userId),
    path: 'players',
    keyOf: playerKey,
    pageSize: 20,
  });

  const renderItem = useCallback(
    (entry: Entry) =>
      entry.__typename === 'Pack' ? (
        <PacksGridItem item={entry} onPress={onOpenPack} />
      ) : (
        <PlayerGridItem
          item={entry}
          viewType={PlayerViewType.UserCard}
          onEditPlayer={onEdit}
          {...{ platform, onPress, onComment, onPlayerPosts }}
        />
      ),
    [platform, onPress, onEdit, onOpenPack, onComment, onPlayerPosts],
  );

  // `items` has to come after the spread of `cards`, or the cards' own `items` would override it
  // and the packs would disappear.
  return (
    <PagingListComponent<Entry>
      {...cards}
      items={[...packs, ...cards.items]}
      numColumns={GRID_COLUMNS}
      empty={emptySearchParams}
      keyExtractor={keyOf}
      getItemType={kindOf}
      renderItem={renderItem}
      // With packs in it the list isn't empty, so it wouldn't show by itself that the cards failed to load.
      ListFooterComponent={
        packs.length > 0 && cards.items.length === 0 && cards.error ? (
          <LoadFailure message={cards.error.message} onRetry={cards.onRefetch} retrying={cards.pending} />
        ) : null
      }
    />
  );
}

/**
 * Takes its width from the card grid, so packs line up with the cards. A card height of 200 gives
 * a picture 170 high, with the name below it.
 */
function PacksGridItem({ item, onPress }: { item: Pack; onPress(pack: Pack): void }) {
  const { width, height } = useGridCardSize();
  return (
    <Touchable onPress={() => onPress(item)} style={[styles.pack, { width }]}>
      <Picture
        source={remotePackIcon(item.image).imageSource}
        fit="contain"
        style={{ height: 0.85 * height }}
      />
      <Text category="c2" numberOfLines={2} style={styles.name}>
        {item.name}
      </Text>
    </Touchable>
  );
}

/**
 * The negative offset draws the focus outline 2 inside the cell's edge, where neighbours can't
 * cover it.
 */
const styles = StyleSheet.create({
  pack: { alignSelf: 'center', padding: 10, outlineOffset: -2 },
  name: { marginTop: space(1), textAlign: 'center' },
});
