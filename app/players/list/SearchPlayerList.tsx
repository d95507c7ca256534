import { useCallback, useMemo } from 'react';

import { PLAYER_SEARCH_FULLNAME, PLAYER_SEARCH_V2 } from '../../api/documents/players';
import { useStored } from '../../core/storage';
import { CardOption } from '../../game/enums';
import { playerPrice } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { emptySearchParams, type EmptyStateParams, PagingListComponent, usePagedQuery } from '../../ui';
import { FilterFactory, type PlayerFilterItem } from '../filters/playerFilters';
import { FANTASY_PRICE_FLOOR, makeFilterPlayerVariables } from '../filters/playerVariables';
import { MIN_NAME_LENGTH } from '../nameOptions';
import { storedPlayerView, storedSortOrder } from '../storedChoices';
import { usePlayerLinks } from '../usePlayerLinks';
import { candidatesFor, type CurrentSquad, type ListedPlayer, playerKey } from './listedPlayer';
import { GRID_COLUMNS, PlayerGridItem } from './PlayerGridItem';
import { PlayerListItem } from './PlayerListItem';
import { PlayerViewType } from './PlayerViewType';

export interface SearchPlayerListProps {
  /** The chosen name. If it is empty, the filters and the stored sort order apply. */
  fullname: string;
  filters: readonly PlayerFilterItem[];
  season: string;
  platform: string;
  altPositions?: boolean;
  fantasy?: boolean;
  currentSquad?: CurrentSquad;
  /** Keep this function and the two below stable: a new one re-renders every visible row. */
  onPlayerSelected(player: ListedPlayer): void;
  onShowCareer?(player: ListedPlayer): void;
  onAddFilter(filter: PlayerFilterItem | undefined): void;
}

function useFoundPlayers(search: SearchPlayerListProps) {
  const { fullname, season, platform, fantasy } = search;
  const sortOrder = useStored(storedSortOrder);
  const byName = fullname.length >= MIN_NAME_LENGTH;
  const variables = makeFilterPlayerVariables({ ...search, sortOrder });

  const filtered = usePagedQuery(PLAYER_SEARCH_V2, {
    variables,
    path: 'players',
    pageSize: 21,
    skip: byName,
  });
  const named = usePagedQuery(PLAYER_SEARCH_FULLNAME, {
    variables: { fullname, season },
    path: 'players',
    skip: !byName,
  });
  if (!byName) return { question: JSON.stringify(variables), list: filtered };

  const items = named.items.filter(
    (player) => !fantasy || playerPrice(player, platform) >= FANTASY_PRICE_FLOOR,
  );
  return { question: `${season} ${fullname}`, list: { ...named, items, onLoadMore() {} } };
}

function filterFor(option: CardOption, { position, nation, club, league }: ListedPlayer) {
  if (option === CardOption.Position) return FilterFactory.fromPosition(position);
  if (option === CardOption.Nation) return FilterFactory.fromNation(nation);
  return option === CardOption.Club ? FilterFactory.fromClub({ clubId: club, leagueId: league }) : undefined;
}

const allInSquad: EmptyStateParams = {
  title: tr('common.empty.title'),
  subtitle: tr('screens.squads.duplicatePlayer'),
  icon: 'people-outline',
};

/** The results of a player search, as rows or cards. */
export function SearchPlayerList(props: SearchPlayerListProps) {
  const { platform, currentSquad, onPlayerSelected, onShowCareer, onAddFilter } = props;
  const { question, list } = useFoundPlayers(props);
  const viewType = useStored(storedPlayerView);
  const links = usePlayerLinks();
  const toCandidates = useMemo(() => currentSquad && candidatesFor(currentSquad), [currentSquad]);
  const items = toCandidates ? toCandidates(list.items) : list.items;
  const showsRows = viewType === PlayerViewType.List;
  const filterByPart = useCallback(
    (option: CardOption, player: ListedPlayer) => onAddFilter(filterFor(option, player)),
    [onAddFilter],
  );

  const renderItem = useCallback(
    (item: ListedPlayer) =>
      showsRows ? (
        <PlayerListItem {...links} item={item} platform={platform} onPress={onPlayerSelected} />
      ) : (
        <PlayerGridItem
          item={item}
          viewType={viewType}
          platform={platform}
          onPress={onPlayerSelected}
          onPressCardOption={filterByPart}
          onComment={links.onComment}
          onPlayerPosts={links.onPlayerPosts}
          onShowCareer={onShowCareer}
        />
      ),
    [showsRows, viewType, platform, links, onPlayerSelected, onShowCareer, filterByPart],
  );

  return (
    <PagingListComponent
      // The key makes another search start at the top, even if its result is cached.
      key={`${showsRows} ${question}`}
      {...list}
      items={items}
      numColumns={showsRows ? 1 : GRID_COLUMNS}
      empty={list.items.length > 0 ? allInSquad : emptySearchParams}
      keyExtractor={playerKey}
      renderItem={renderItem}
    />
  );
}
