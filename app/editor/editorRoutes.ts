import type { TemplateDetails } from '../api/generated/library';
import type {
  PlayerList,
  PlayerVersionDetails,
  PlayerVersionFullDetails,
} from '../api/generated/playerFragments';
import type { CardPlayer } from '../cards/cardRecords';
import type { Size } from '../core/geometry';
import { route } from '../core/navigation/feature';
import type { ImageGridItem } from '../core/stores/NavigationStore';
import type { SavedFont } from './model/fonts/FontItem';
import type { NewPost } from './model/newPost';

/** "share" lists users to share with, "unshare" those who have the item. */
export type SharingMode = 'share' | 'unshare';

/** The screens on which a post starts. */
export const startRoutes = {
  newPost: route(),
  /** `name` is the title and the folder of uploads. With `custom` it opens on the community's tab. */
  assetsGroup: route<{ groupId: string; name: string; custom?: boolean }>(),
  templateStore: route(),
};

export const editorRoutes = {
  /** Shows the root store's document. Without one it starts from `post`. */
  editor: route<{ post?: NewPost } | undefined>(),
  gradientPicker: route(),
  /** The paid editor of a card that the user owns. */
  playerEditor: route<{ player: PlayerList }>(),
  imageGrid: route<{ items: ImageGridItem[] }>(),
  colors: route(),
  /** `version` is the design of the custom card that is being edited. "Dynamic Player" depends on it. */
  imageFilter: route<{
    source: number | { uri: string };
    playerImage: boolean;
    version?: PlayerVersionDetails | null;
  }>(),
  /** `background` is a picture to show behind the input. Without `text`, the user types a new one. */
  textEditor: route<{ font: Partial<SavedFont>; background?: string; text?: string }>(),
  playerImageEditor: route<{ player: CardPlayer; newImagePath: string }>(),
  rarityEditor: route<{ player: CardPlayer; imagePath: string }>(),
  /** A card of the root store's document, a player to lay a card out for, or both. */
  cardEditor: route<{ layerId?: string; player?: PlayerList } | undefined>(),
  rarityStore: route<{ player: CardPlayer }>(),
  userCardsRarityStore: route<{ player: CardPlayer }>(),
  sharingList: route<{ version: PlayerVersionFullDetails; type: SharingMode }>(),
  templateSharingList: route<{ template: TemplateDetails; type: SharingMode }>(),
  /** `size` is the size of the panel. */
  imageEnhancement: route<{ imagePath: string; size: Size }>(),
};
