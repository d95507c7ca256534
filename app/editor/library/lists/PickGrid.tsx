import { type ReactElement, useCallback, useMemo } from 'react';

import { type StoredValue, useStored } from '../../../core/storage';
import { useLatest } from '../../../core/useLatest';
import { dropSecondTap } from '../../../platform/taps/taps';
import { emptySearchParams, idOf, type PagedQuery, PagingListComponent } from '../../../ui';
import { loadedPicksFirst, withPick } from './recentPicks';

interface Props<Item> {
  list: PagedQuery<Item>;
  columns: number;
  picks: StoredValue<Item[]>;
  order?: (loaded: readonly Item[], picks: readonly Item[]) => Item[];
  /** Keep it stable between renders: a new function re-renders every tile. */
  renderTile: (item: Item, onPress: (item: Item) => void) => ReactElement;
  onPress: (item: Item) => void;
}

/** One tab of a store. Every tapped item counts as a recent pick, also one that the user may not use. */
export function PickGrid<Item extends { id: string }>(props: Props<Item>) {
  const { list, columns, picks, order = loadedPicksFirst, renderTile, onPress } = props;
  const picked = useStored(picks);
  const items = useMemo(() => order(list.items, picked), [order, list.items, picked]);

  const pick = useLatest((item: Item) => {
    // The picked tile moves to the front, so a second tap would hit another one.
    dropSecondTap();
    picks.update((earlier) => withPick(earlier, item));
    onPress(item);
  });
  const renderItem = useCallback((item: Item) => renderTile(item, pick), [renderTile, pick]);

  return (
    <PagingListComponent
      {...list}
      items={items}
      numColumns={columns}
      keyExtractor={idOf}
      renderItem={renderItem}
      empty={emptySearchParams}
    />
  );
}
