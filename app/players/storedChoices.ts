// Choices made in one player search, stored on the device. They apply to all player searches.
import { rootStore } from '../core/rootStore';
import { hasTexts, isOneOf, StoredValue } from '../core/storage';
import { SortOrder } from '../game/enums';
import { PlayerViewType } from './list/PlayerViewType';

export interface ListedSeason {
  id: string;
  name: string;
  current: boolean;
}

/**
 * The default is a function, so the season is read when needed and not at import.
 */
export const storedSeason = new StoredValue<ListedSeason>(
  'season',
  () => rootStore.currentSeason,
  hasTexts('id', 'name'),
);

/**
 * The number check matters because `in` also finds the enum's member names, such as "Popular".
 */
export const storedSortOrder = new StoredValue<SortOrder>(
  'sortOrder',
  () => SortOrder.Popular,
  (value) => typeof value === 'number' && value in SortOrder,
);

/**
 * A cycle through the views. Its values are also the permitted stored ones, since keys would come
 * back as strings.
 */
const nextView = {
  [PlayerViewType.GridSmall]: PlayerViewType.GridLarge,
  [PlayerViewType.GridLarge]: PlayerViewType.List,
  [PlayerViewType.List]: PlayerViewType.GridSmall,
};

export const storedPlayerView = new StoredValue<keyof typeof nextView>(
  'playerView',
  () => PlayerViewType.GridLarge,
  isOneOf(...Object.values(nextView)),
);

export const showNextPlayerView = (): void => storedPlayerView.update((view) => nextView[view]);
