import { rootStore } from '../rootStore';
import type { NavigationStore } from '../stores/NavigationStore';
import { navigate, type Navigation, type RouteParams } from './navigate';
import { type Focusable, openPicker } from './openPicker';
import { SquadNavigatorNodes } from './routes';

export type PickedPlayer = NonNullable<ReturnType<NavigationStore['popPlayer']>>;

/** Opens the players list. `onLeft` is called when the user comes back without a choice. */
export function pickPlayer(
  navigation: Navigation & Focusable,
  params: RouteParams['playersList'],
  onPicked: (picked: PickedPlayer) => void,
  onLeft?: () => void,
): void {
  openPicker(navigation, {
    open: () => navigate(navigation, SquadNavigatorNodes.PlayersList, params ?? {}),
    pop: rootStore.navigation.popPlayer,
    onPicked,
    onLeft,
  });
}
