import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';

import { POST_PLAYERS_QUERY } from '../../api/documents/players';
import type { PlayerList } from '../../api/generated/playerFragments';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { PagingListComponent, usePagedQuery } from '../../ui';
import { playerKey } from '../list/listedPlayer';
import { GRID_COLUMNS, PlayerGridItem } from '../list/PlayerGridItem';
import { PlayerViewType } from '../list/PlayerViewType';
import { usePlayerLinks } from '../usePlayerLinks';

const noMorePages = async () => false;

/** The players that are tagged in a post. */
export const FeaturesListContainer = observer(function FeaturesListContainer({
  navigation,
  route,
}: ScreenProps<'featuresList'>) {
  const { platform } = rootStore.profile;
  const { onPlayerPosts } = usePlayerLinks();
  const players = usePagedQuery(POST_PLAYERS_QUERY, {
    variables: { postId: route.params.postId },
    path: 'players',
    keyOf: playerKey,
  });

  const renderItem = useCallback(
    (player: PlayerList) => {
      const { id, season, fullname } = player;
      const openDetails = () =>
        navigate(navigation, SquadNavigatorNodes.PlayerDetails, { id, season, platform, fullname });
      return (
        <PlayerGridItem
          item={player}
          viewType={PlayerViewType.GridLarge}
          platform={platform}
          onPress={openDetails}
          onComment={openDetails}
          onPlayerPosts={onPlayerPosts}
        />
      );
    },
    [navigation, platform, onPlayerPosts],
  );

  return (
    <PagingListComponent
      {...players}
      onLoadMore={noMorePages}
      numColumns={GRID_COLUMNS}
      keyExtractor={playerKey}
      renderItem={renderItem}
    />
  );
});
