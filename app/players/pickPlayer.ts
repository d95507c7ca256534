import { navigate, type Navigation, type RouteParams } from '../core/navigation/navigate';
import { type Focusable, openPicker } from '../core/navigation/openPicker';
import { SquadNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import type { NavigationStore } from '../core/stores/NavigationStore';

export type PickedPlayer = NonNullable<ReturnType<NavigationStore['popPlayer']>>;

/** Opens the players list. `onPicked` isn't called when the user comes back without a choice. */
export function pickPlayer(
  navigation: Navigation & Focusable,
  params: RouteParams['playersList'],
  onPicked: (picked: PickedPlayer) => void,
): void {
  openPicker(navigation, {
    open: () => navigate(navigation, SquadNavigatorNodes.PlayersList, params ?? {}),
    pop: rootStore.navigation.popPlayer,
    onPicked,
  });
}
