/*
 * Loads the versions of the player named by the route, picks the one to show and connects its
 * actions to navigation, comments and sharing. The chosen version is kept here as an id and looked
 * up in the latest answer, so a press on a version icon comes back down as another `player`. The
 * inner component is rendered once a player has been found, which lets its hooks rely on one.
 */
import { useQuery } from '@apollo/client/react';
import { useEffect, useState } from 'react';

import { PLAYER_VERSIONS_BY_ID_QUERY } from '../../api/documents/players';
import type { PlayerDetails as Player } from '../../api/generated/playerFragments';
import type { ScreenProps } from '../../core/navigation/feature';
import { push } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { useQuickComment } from '../../social/comments/useQuickComment';
import { Empty, LoaderPlaceholder, LoadFailure } from '../../ui';
import { usePlayerLinks } from '../usePlayerLinks';
import { PlayerDetails } from './PlayerDetails';
import type { HeaderActions } from './PlayerHeader';
import { usePlayerSharing } from './usePlayerSharing';

type Props = ScreenProps<'playerDetails'>;

export function PlayerDetailsContainer({ navigation, route }: Props) {
  // A route without a season means the current one. Without an id the query is skipped, and the
  // screen ends at the "not found" view.
  const { id, season = rootStore.currentSeason.id, platform, forSearch } = route.params;
  const { data, loading, error, refetch } = useQuery(PLAYER_VERSIONS_BY_ID_QUERY, {
    variables: { playerId: id, season },
    fetchPolicy: 'cache-and-network',
    skip: !id,
  });
  // The initial value counts for the first render alone. When the route changes to another id,
  // this state still holds the old one, and the second lookup below finds the new player.
  const [chosenId, setChosenId] = useState(id);

  const versions = data?.players ?? [];
  // A link can open another player in the same screen. The chosen version isn't one of theirs.
  const player =
    versions.find((version) => version.id === chosenId) ?? versions.find((version) => version.id === id);

  // Until the answer arrives, the name from the route serves as the title, so the bar need not be
  // blank while loading.
  const title = versions[0]?.fullname ?? route.params.fullname ?? '';
  useEffect(() => {
    navigation.setOptions({ title });
  }, [navigation, title]);

  // This test must come before those for loading and error. With `cache-and-network`, cached
  // players can be there while the request is still running or after it has failed, and then the
  // card should stay visible.
  if (player)
    return (
      <LoadedPlayer
        {...{ navigation, player, versions, platform, forSearch }}
        onChangeVersion={setChosenId}
      />
    );
  if (loading) return <LoaderPlaceholder />;
  if (error) return <LoadFailure message={tr('errors.tryAgain')} onRetry={refetch} />;
  return (
    <Empty
      icon="search-outline"
      title={tr('notFound.player.title')}
      subtitle={tr('notFound.player.subtitle')}
    />
  );
}

interface LoadedProps extends Pick<Props, 'navigation'> {
  player: Player;
  versions: Player[];
  platform: string;
  forSearch?: boolean;
  onChangeVersion(id: string): void;
}

/**
 * `shown` keeps player, versions and platform together to pass them on unchanged; the other props
 * are used up here.
 */
function LoadedPlayer({ navigation, forSearch, onChangeVersion, ...shown }: LoadedProps) {
  const { player, versions } = shown;
  const { id, season } = player;
  const { header, pending, onShare, onSend } = usePlayerSharing(navigation, player);
  const openCommentBar = useQuickComment();
  const handBack = useHandBack();

  const links = usePlayerLinks();
  const results = rootStore.navigation;
  // These go to the header only if the screen was opened with `forSearch`. Otherwise they stay
  // undefined, and the matching facts take no taps. Each passes its result to `handBack` as a
  // function, so nothing is pushed before `handBack` calls it.
  const filterActions = {
    onNationPress: (nationId) => handBack(() => results.pushNationId(nationId)),
    onClubPress: (clubId, leagueId) => handBack(() => results.pushClub({ clubId, leagueId })),
    onLeaguePress: (leagueId) => handBack(() => results.pushLeagueId(leagueId)),
    onVersionPress: (version) => handBack(() => results.pushPlayerVersion(version)),
    onPositionPress: (position) => handBack(() => results.pushPosition(position)),
  } satisfies Partial<HeaderActions>;

  return (
    <PlayerDetails
      {...shown}
      headerRef={header}
      sharingPending={pending}
      onAddComment={(smile, row) => openCommentBar({ kind: 'player', id, season }, smile, row)}
      onCompare={() => push(navigation, SquadNavigatorNodes.PlayerCompare, { versions, playerId: id })}
      onCareer={() => push(navigation, SquadNavigatorNodes.Seasons, { player })}
      headerActions={{
        onChangeVersion,
        ...(forSearch && filterActions),
        onOwnerPress: ({ username }) => links.onUsernamePress(username),
      }}
      socialActions={{
        // These closures take the player of this render, so after a change of version they act on
        // the newly shown card.
        onCommentPress: () => links.onComment(player),
        onPlayerPostsPress: () => links.onPlayerPosts(player),
        onLikedListPress: () => links.onLikedList(player),
        onUsernamePress: links.onUsernamePress,
        onSharePress: onShare,
        onSendPress: onSend,
      }}
    />
  );
}
