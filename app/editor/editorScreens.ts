/*
 * Pairs the editor's routes with the containers that show them. Evaluating this module also
 * evaluates the containers and all they import, so `runEditorCode` requires it only when called.
 * Elsewhere import just its type, because a plain import would run that code as soon as the
 * importing module runs.
 */
import type { ScreensOf } from '../core/navigation/feature';
import type { editorRoutes } from './editorRoutes';
import { EnhancementContainer } from './filters/enhancement/EnhancementContainer';
import { ImageFilterContainer } from './filters/ImageFilterContainer';
import { PlayerImageEditorContainer } from './fitting/face/PlayerImageEditorContainer';
import { CardEditorContainer } from './layers/customCard/editor/CardEditorContainer';
import { TextEditorContainer } from './layers/text/editor/TextEditorContainer';
import { ImageGridContainer } from './library/assets/ImageGridContainer';
import { RarityEditorContainer } from './library/designs/editor/RarityEditorContainer';
import { RarityStoreContainer, UserCardsRarityStoreContainer } from './library/designs/rarityStores';
import { SharingListContainer, TemplateSharingListContainer } from './library/sharing/sharingScreens';
import { RewardEditorContainer } from './ownCard/RewardEditorContainer';
import { EditorContainer } from './screen/EditorContainer';
import { ColorsGridContainer } from './start/ColorsGridContainer';
import { GradientPickerContainer } from './start/GradientPickerContainer';

/**
 * The keys are those of `editorRoutes`, so a route added there needs its container here under the
 * same name. That table is imported only as a type and adds nothing at run time. The routes in
 * `startRoutes` don't belong here.
 */
export const screens: ScreensOf<typeof editorRoutes> = {
  editor: EditorContainer,
  gradientPicker: GradientPickerContainer,
  playerEditor: RewardEditorContainer,
  imageGrid: ImageGridContainer,
  colors: ColorsGridContainer,
  imageFilter: ImageFilterContainer,
  textEditor: TextEditorContainer,
  playerImageEditor: PlayerImageEditorContainer,
  rarityEditor: RarityEditorContainer,
  cardEditor: CardEditorContainer,
  rarityStore: RarityStoreContainer,
  userCardsRarityStore: UserCardsRarityStoreContainer,
  sharingList: SharingListContainer,
  templateSharingList: TemplateSharingListContainer,
  imageEnhancement: EnhancementContainer,
};
