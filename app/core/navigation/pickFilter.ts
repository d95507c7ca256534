import { rootStore } from '../rootStore';
import type { PlayerFilterItem } from '../stores/NavigationStore';
import { navigate, type Navigation } from './navigate';
import { type Focusable, openPicker } from './openPicker';
import { FeedNavigatorNodes } from './routes';

export type FilterType = 'position' | 'nation' | 'club' | 'league' | 'playerversion';

/** Lets the user find a nation, a club, a league, a position or a card version. */
export function pickFilter(
  navigation: Navigation & Focusable,
  type: FilterType,
  onPicked: (filter: PlayerFilterItem) => void,
): void {
  openPicker(navigation, {
    open: () => navigate(navigation, FeedNavigatorNodes.SelectorList, { type }),
    pop: rootStore.navigation.popFilter,
    onPicked,
  });
}
