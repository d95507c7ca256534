/*
 * Lists fantasy squads page by page, with an optional tile at the end for creating another. Squads
 * and tile are merged into one array of entries, so the paging list handles them alike and the
 * entry itself tells which of the two to draw. One component takes a list that is already loaded,
 * and another loads the squads of a user and passes them to it.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { USER_FANTASY_SQUADS_QUERY } from '../../api/documents/fantasySquads';
import type { FantasySquadList } from '../../api/generated/squadFragments';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import {
  type EmptyStateParams,
  type PagedQuery,
  PagingListComponent,
  Text,
  Touchable,
  usePagedQuery,
} from '../../ui';
import { CardFan } from '../../ui/placeholders/CardFan';
import { fetchFantasySquadsVariables } from '../model/cachedSquadLists';
import { FantasySquadListItem } from './FantasySquadListItem';
import { countOfSeason } from './rowFacts';
import type { SquadLinks } from './squadLinks';

/** The entry without a squad is the tile that creates one. */
interface Entry {
  squad?: FantasySquadList;
}

/**
 * The fixed key is unique because at most one tile is added.
 */
const keyOf = ({ squad }: Entry) => squad?.id ?? 'empty';
/**
 * Tells the list that the tile and the squads are different kinds of item, as their layouts have
 * nothing in common.
 */
const kindOf = ({ squad }: Entry) => (squad ? 'squad' : 'tile');

interface ListProps extends PagedQuery<FantasySquadList> {
  links: SquadLinks;
  empty?: EmptyStateParams;
  /** Adds a tile at the end. `count` is how many of the listed squads play in the current season. */
  onCreateSquad?(count: number): void;
}

export function FantasySquadsList({ items, links, onCreateSquad, ...list }: ListProps) {
  // A list with only the tile isn't empty: it would show no loader or error, and `count` would be 0.
  const hasTile = !!onCreateSquad && (items.length > 0 || !(list.pending || list.error));
  // Five squads with a tile give six entries. Memoised so that the array stays the same until the
  // squads or the tile change.
  const entries = useMemo(
    (): Entry[] => [...items.map((squad) => ({ squad })), ...(hasTile ? [{}] : [])],
    [items, hasTile],
  );
  // Covers only the squads loaded so far, so it can grow as further pages arrive.
  const count = countOfSeason(items, rootStore.currentSeason.id);
  // `count` is a dependency because the tile passes it on when pressed. Without it the tile could
  // report the number from an earlier page.
  const renderItem = useCallback(
    ({ squad }: Entry) =>
      squad ? (
        <FantasySquadListItem item={squad} links={links} />
      ) : (
        <CreateFantasySquad onPress={() => onCreateSquad?.(count)} />
      ),
    [links, onCreateSquad, count],
  );
  return (
    <PagingListComponent
      {...list}
      items={entries}
      keyExtractor={keyOf}
      getItemType={kindOf}
      renderItem={renderItem}
    />
  );
}

export function UserFantasySquadsList({
  userId,
  ...rest
}: { userId: string } & Pick<ListProps, 'links' | 'onCreateSquad' | 'empty'>) {
  const variables = fetchFantasySquadsVariables(userId);
  // Without a user id no request is made. The paging state goes on to the list, and the caller's
  // props are spread after it, so they would win over a field of the same name.
  const list = usePagedQuery(USER_FANTASY_SQUADS_QUERY, {
    variables,
    path: 'squads',
    pageSize: 5,
    skip: !userId,
  });
  return <FantasySquadsList {...list} {...rest} />;
}

/**
 * Its height is fixed, as the tile has no squad content to size it.
 */
function CreateFantasySquad({ onPress }: { onPress(): void }) {
  const styles = useStyles();
  return (
    <Touchable onPress={onPress} style={styles.tile}>
      <CardFan small icon="people-outline" color={useTheme()['text-primary-color']} />
      <Text category="s1" appearance="hint">
        {tr('fantasySquad.createFantasySquad')}
      </Text>
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  tile: {
    height: 175,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme['border-basic-color-3'],
  },
}));
