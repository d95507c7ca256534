import type { PlayerList } from '../api/generated/playerFragments';
import type { ScreenProps } from '../core/navigation/feature';
import type { MenuStore } from './menus/MenuStore';
import type { ContentCreatorStore } from './model/ContentCreatorStore';

/** The context in which buttons and controls work. */
export interface EditorHost {
  document: ContentCreatorStore;
  /** The controls that are open over the document. */
  menu: MenuStore;
  /** The screen from which pickers are opened. */
  navigation: ScreenProps<'editor'>['navigation'];
  /** In the card editor: shows another player's face on the card, and lays the card out anew for it. */
  changePlayerAvatar?(player: PlayerList): void;
  /** In the card editor: the card's design. */
  playerVersion?: PlayerList['playerVersion'];
}
