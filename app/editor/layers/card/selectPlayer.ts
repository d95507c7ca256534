import type { PlayerList } from '../../../api/generated/playerFragments';
import { pickPlayer } from '../../../core/navigation/pickPlayer';
import type { EditorHost } from '../../EditorHost';

/** Opens the players list for a card of either kind. */
export const selectPlayer = ({ navigation }: EditorHost, onPicked: (player: PlayerList) => void) =>
  pickPlayer(navigation, { showCareerButton: true }, ({ player }) => onPicked(player));
