import type { ScreensOf } from '../../core/navigation/feature';
import type { startRoutes } from '../editorRoutes';
import { AssetsGroupContainer } from '../library/assets/AssetsGroupContainer';
import { TemplateStoreContainer } from '../library/templates/TemplateStoreContainer';
import { NewPostContainer } from './NewPostContainer';

/** These screens must not import Skia, which takes half a minute to download on a slow connection. */
export const screens: ScreensOf<typeof startRoutes> = {
  newPost: NewPostContainer,
  assetsGroup: AssetsGroupContainer,
  templateStore: TemplateStoreContainer,
};
