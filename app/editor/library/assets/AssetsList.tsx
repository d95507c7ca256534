import { useMemo } from 'react';

import { ASSETS } from '../../../api/documents/library';
import type { Asset } from '../../../core/stores/NavigationStore';
import { makePagingVariables, usePagedQuery } from '../../../ui';
import { PickGrid } from '../lists/PickGrid';
import { allPicksFirst, loadedPicksFirst, recentPicks } from '../lists/recentPicks';
import { Tile } from '../lists/Tile';

interface Props {
  groupId: string;
  custom: boolean;
  search: string;
  onPress: (asset: Asset) => void;
}

const renderTile = (asset: Asset, onPress: Props['onPress']) => (
  <Tile
    columns={3}
    name={asset.title}
    source={{ uri: asset.thumbImagePath }}
    placeholder="flag-outline"
    onPress={() => onPress(asset)}
  />
);

export function AssetsList({ groupId, custom, search, onPress }: Props) {
  const list = usePagedQuery(ASSETS, {
    variables: { groupId, custom, search, ...makePagingVariables(21) },
    path: 'assets',
  });
  const key = `${groupId}_${custom}`;
  const picks = useMemo(() => recentPicks<Asset>(key, 'title', 'imagePath', 'thumbImagePath'), [key]);
  return (
    <PickGrid
      list={list}
      columns={3}
      picks={picks}
      order={search ? loadedPicksFirst : allPicksFirst}
      renderTile={renderTile}
      onPress={onPress}
    />
  );
}
