import type { ReactElement } from 'react';

import { PagingListComponent } from '../app/ui';

/** The kit's list with all rows loaded, which `npm run bench:lists` scrolls. */
export function BenchList({ rows, renderRow }: { rows: number[]; renderRow: (row: number) => ReactElement }) {
  return (
    <PagingListComponent
      items={rows}
      renderItem={renderRow}
      keyExtractor={String}
      pending={false}
      fetchingMore={false}
      networkStatus={7}
      error={null}
      onLoadMore={() => {}}
      onRefetch={async () => {}}
      onReload={async () => {}}
    />
  );
}
