/*
 * Searches the filters a user can add to a player search and lists them with name, kind and icon.
 * Type and text decide between a type's own queries, a search over all types and no request at
 * all. The answer is merged with the stored recent choices before it is shown. A chosen item is
 * remembered and then reported, and so it turns up among the recent ones next time.
 */
import type { TypedDocumentNode } from '@apollo/client';
import { StyleSheet } from 'react-native';

import * as documents from '../../api/documents/filters';
import {
  remoteClubsIcon,
  remoteLeaguesIcon,
  remoteNationsIcon,
  smallCardIcon,
} from '../../cards/cardSources';
import { positions } from '../../core/media/images';
import type { FilterType } from '../../core/navigation/pickFilter';
import { useStored } from '../../core/storage';
import { CardGeneration } from '../../game/enums';
import {
  emptySearchParams,
  ListItem,
  makePagingVariables,
  PagingListComponent,
  Picture,
  usePagedQuery,
} from '../../ui';
import { filterKey, type PlayerFilterItem } from './playerFilters';
import { recentFilters, recentFirst, rememberFilter } from './storedFilters';

interface Answer {
  filters: PlayerFilterItem[];
}

type Query = TypedDocumentNode<Answer, { text: string; season: string; first: number; offset: number }>;

/**
 * Each type has a query for a typed text and one for an empty field. The `Record` makes the
 * compiler demand both for a new type.
 */
const queries: Record<FilterType, { found: Query; popular: Query }> = {
  position: { found: documents.POSITIONS_SEARCH, popular: documents.ALL_POSITIONS },
  nation: { found: documents.NATIONS_SEARCH, popular: documents.ALL_NATIONS },
  club: { found: documents.CLUBS_SEARCH, popular: documents.ALL_CLUBS },
  league: { found: documents.LEAGUES_SEARCH, popular: documents.ALL_LEAGUES },
  playerversion: { found: documents.VERSIONS_SEARCH, popular: documents.ALL_VERSIONS },
};

interface FilterSearch {
  text: string;
  season: string;
  /** Without it all types are searched, but only once there is a text. */
  type?: FilterType;
}

/**
 * With the type "club", an empty text uses ALL_CLUBS and "mad" uses CLUBS_SEARCH. Without a type,
 * "mad" uses FILTER_SEARCH, and an empty text skips the request.
 */
export function useFilterSearch({ text, season, type }: FilterSearch, pageSize: number) {
  return usePagedQuery(
    type ? queries[type][text ? 'found' : 'popular'] : (documents.FILTER_SEARCH as Query),
    {
      variables: { text, season, ...makePagingVariables(pageSize) },
      path: 'filters',
      keyOf: filterKey,
      skip: !type && !text,
    },
  );
}

/**
 * The common positions are a type of their own but read as "position". A version of the generation
 * "EAFC" and the season "24" becomes "version (EAFC24)"; a missing or empty generation counts as
 * FUT.
 */
function filterLabel({ type, playerVersion }: PlayerFilterItem): string {
  if (type === 'commonpositions') return 'position';
  if (type !== 'playerversion') return type.toLowerCase();
  const game = playerVersion?.generation || CardGeneration.FUT;
  return `version (${game}${playerVersion?.season ?? ''})`;
}

/**
 * A card version may be older than the searched season, so its own season picks the icon if it is
 * known. What is left after the four tests gets the general picture for positions.
 */
function filterIcon({ type, image, playerVersion }: PlayerFilterItem, season: string) {
  if (type === 'nation') return remoteNationsIcon(image, season);
  if (type === 'club') return remoteClubsIcon(image, season);
  if (type === 'league') return remoteLeaguesIcon(image, season);
  if (type === 'playerversion') return smallCardIcon(image, playerVersion?.season ?? season);
  return positions;
}

interface Props extends FilterSearch {
  onFilterSelected(filter: PlayerFilterItem): void;
}

/** Finds nations, leagues, clubs, positions and card versions. Recently chosen ones come first. */
export function FilterList({ onFilterSelected, text: typed, season, type }: Props) {
  // Trimmed first, so that a field with nothing but spaces counts as empty in the query, the list
  // and the key.
  const text = typed.trim();
  const recent = useStored(recentFilters);
  const search = useFilterSearch({ text, season, type }, 20);
  // With neither type nor text nothing was requested, so the recent filters are the whole list.
  const items = type || text ? recentFirst(search.items, recent) : recent;

  function choose(item: PlayerFilterItem) {
    // The season is stored with the filter, so the remembered item and the reported one are the
    // same object.
    const filter = { ...item, season };
    rememberFilter(filter);
    onFilterSelected(filter);
  }

  // A new season or text changes the key and mounts a new list, which starts at the top and not at
  // the old scroll position.
  return (
    <PagingListComponent
      key={`${season} ${text}`}
      {...search}
      items={items}
      empty={emptySearchParams}
      keyExtractor={filterKey}
      renderItem={(item) => (
        <ListItem
          title={item.name}
          description={filterLabel(item)}
          icon={() => (
            <Picture source={filterIcon(item, season).imageSource} fit="contain" style={styles.icon} />
          )}
          onPress={() => choose(item)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ icon: { width: 44, height: 44 } });
