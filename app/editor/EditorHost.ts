import type { ScreenProps } from '../core/navigation/feature';
import type { ContentCreatorStore } from './model/ContentCreatorStore';

/** What a menu's button works with: the document under it, and the screen from which it opens pickers. */
export interface EditorHost {
  document: ContentCreatorStore;
  navigation: ScreenProps<'editor'>['navigation'];
}
