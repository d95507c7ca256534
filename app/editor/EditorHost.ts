import type { PlayerList } from '../api/generated/playerFragments';
import type { ScreenProps } from '../core/navigation/feature';
import type { ContentCreatorStore } from './model/ContentCreatorStore';

/** What a menu's button works with: the document under it, and the screen from which it opens pickers. */
export interface EditorHost {
  document: ContentCreatorStore;
  navigation: ScreenProps<'editor'>['navigation'];
  /** In the card editor: a face from the players list that replaces the card's own lays the card out anew. */
  changePlayerAvatar?(player: PlayerList): void;
  /** In the card editor: the card's design. */
  playerVersion?: PlayerList['playerVersion'];
}
