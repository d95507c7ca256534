import { type ReactElement, useMemo } from 'react';

import { type StoredValue, useStored } from '../../../core/storage';
import { emptySearchParams, idOf, type PagedQuery, PagingListComponent } from '../../../ui';
import { loadedPicksFirst, withPick } from './recentPicks';

interface Props<Item> {
  list: PagedQuery<Item>;
  columns: number;
  picks: StoredValue<Item[]>;
  order?: (loaded: readonly Item[], picks: readonly Item[]) => Item[];
  /** Keep both between drawings: a new function redraws every tile. */
  renderTile: (item: Item, onPress: (item: Item) => void) => ReactElement;
  onPress: (item: Item) => void;
}

/** One tab of a store. Every tap counts as a recent pick, also one that the store then refuses. */
export function PickGrid<Item extends { id: string }>(props: Props<Item>) {
  const { list, columns, picks, order = loadedPicksFirst, renderTile, onPress } = props;
  const picked = useStored(picks);
  const items = useMemo(() => order(list.items, picked), [order, list.items, picked]);

  const renderItem = useMemo(() => {
    function pick(item: Item) {
      picks.update((earlier) => withPick(earlier, item));
      onPress(item);
    }
    return (item: Item) => renderTile(item, pick);
  }, [picks, renderTile, onPress]);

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
