import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { editorRoutes } from './editorRoutes';

export const screens: ScreensOf<typeof editorRoutes> = {
  newPost: Placeholder,
  editor: Placeholder,
  gradientPicker: Placeholder,
  playerEditor: Placeholder,
  imageGrid: Placeholder,
  assetsGroup: Placeholder,
  colors: Placeholder,
  imageFilter: Placeholder,
  textEditor: Placeholder,
  playerImageEditor: Placeholder,
  rarityEditor: Placeholder,
  cardEditor: Placeholder,
  rarityStore: Placeholder,
  templateStore: Placeholder,
  userCardsRarityStore: Placeholder,
  sharingList: Placeholder,
  templateSharingList: Placeholder,
  imageEnhancement: Placeholder,
};
