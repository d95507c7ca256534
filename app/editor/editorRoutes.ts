import { route } from '../core/navigation/feature';

export const editorRoutes = {
  newPost: route(),
  editor: route(),
  gradientPicker: route(),
  playerEditor: route(),
  imageGrid: route(),
  assetsGroup: route(),
  colors: route(),
  imageFilter: route(),
  textEditor: route(),
  playerImageEditor: route(),
  rarityEditor: route(),
  cardEditor: route(),
  rarityStore: route(),
  templateStore: route(),
  userCardsRarityStore: route(),
  sharingList: route(),
  templateSharingList: route(),
  imageEnhancement: route(),
};
