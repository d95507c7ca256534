/*
 * Lists a fantasy squad's packs page by page and opens the one that is tapped. The pack's screen
 * replaces this one in the navigation, so going back from it doesn't lead to this list.
 */
import { useCallback } from 'react';

import { FANTASY_SQUAD_PACKS_QUERY } from '../../api/documents/fantasyPacks';
import type { Pack } from '../../api/generated/rewards';
import type { ScreenProps } from '../../core/navigation/feature';
import { replace } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { tr } from '../../i18n/tr';
import { type EmptyStateParams, idOf, PagingListComponent, Touchable, usePagedQuery } from '../../ui';
import { packLine } from './goods';
import { GoodsRow } from './GoodsRow';

export function PacksListContainer({ navigation, route }: ScreenProps<'packsList'>) {
  const { squadId, platform } = route.params;
  // Bypasses the cache when it loads, so a pack that was opened earlier doesn't reappear from
  // there.
  const list = usePagedQuery(FANTASY_SQUAD_PACKS_QUERY, {
    variables: { squadId, first: 15, offset: 0 },
    fetchPolicy: 'network-only',
    path: 'packs',
    pageSize: 5,
  });
  // Keeps its identity until one of the dependencies changes, so other renders don't hand the list
  // a new function.
  const renderItem = useCallback(
    (pack: Pack) => (
      <Touchable
        onPress={() => replace(navigation, SquadNavigatorNodes.Pack, { squadId, platform, packId: pack.id })}
      >
        <GoodsRow {...packLine(pack)} />
      </Touchable>
    ),
    [navigation, squadId, platform],
  );
  return <PagingListComponent {...list} empty={noPacks} keyExtractor={idOf} renderItem={renderItem} />;
}

const noPacks: EmptyStateParams = {
  title: tr('fantasySquad.noPacks.title'),
  subtitle: tr('fantasySquad.noPacks.subtitle'),
  icon: 'gift-outline',
};
