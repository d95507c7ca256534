import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { editorRoutes } from './editorRoutes';
import { AssetsGroupContainer } from './library/assets/AssetsGroupContainer';
import { ImageGridContainer } from './library/assets/ImageGridContainer';
import { RarityStoreContainer, UserCardsRarityStoreContainer } from './library/designs/rarityStores';
import { SharingListContainer, TemplateSharingListContainer } from './library/shelves/sharingScreens';
import { TemplateStoreContainer } from './library/templates/TemplateStoreContainer';
import { EditorContainer } from './screen/EditorContainer';

export const screens: ScreensOf<typeof editorRoutes> = {
  newPost: Placeholder,
  editor: EditorContainer,
  gradientPicker: Placeholder,
  playerEditor: Placeholder,
  imageGrid: ImageGridContainer,
  assetsGroup: AssetsGroupContainer,
  colors: Placeholder,
  imageFilter: Placeholder,
  textEditor: Placeholder,
  playerImageEditor: Placeholder,
  rarityEditor: Placeholder,
  cardEditor: Placeholder,
  rarityStore: RarityStoreContainer,
  templateStore: TemplateStoreContainer,
  userCardsRarityStore: UserCardsRarityStoreContainer,
  sharingList: SharingListContainer,
  templateSharingList: TemplateSharingListContainer,
  imageEnhancement: Placeholder,
};
