import type { TemplateDetails } from '../api/generated/library';
import type { PlayerVersionFullDetails } from '../api/generated/playerFragments';
import type { CardPlayer } from '../cards/cardRecords';
import { route } from '../core/navigation/feature';
import type { ImageGridItem } from '../core/stores/NavigationStore';
import type { NewPost } from './model/newPost';

/** "share" lists users to share with, "unshare" those who have the item. */
export type SharingMode = 'share' | 'unshare';

export const editorRoutes = {
  newPost: route(),
  /** Shows the root store's document. Without one it starts from `post`. */
  editor: route<{ post?: NewPost } | undefined>(),
  gradientPicker: route(),
  playerEditor: route(),
  imageGrid: route<{ items: ImageGridItem[] }>(),
  /** `name` is the title and the folder of uploads. With `custom` it opens on the community's tab. */
  assetsGroup: route<{ groupId: string; name: string; custom?: boolean }>(),
  colors: route(),
  imageFilter: route(),
  textEditor: route(),
  playerImageEditor: route(),
  rarityEditor: route<{ player: CardPlayer; imagePath: string }>(),
  cardEditor: route(),
  rarityStore: route<{ player: CardPlayer }>(),
  templateStore: route(),
  userCardsRarityStore: route<{ player: CardPlayer }>(),
  sharingList: route<{ version: PlayerVersionFullDetails; type: SharingMode }>(),
  templateSharingList: route<{ template: TemplateDetails; type: SharingMode }>(),
  imageEnhancement: route(),
};
