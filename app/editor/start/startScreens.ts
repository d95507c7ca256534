import type { ScreensOf } from '../../core/navigation/feature';
import type { startRoutes } from '../editorRoutes';
import { AssetsGroupContainer } from '../library/assets/AssetsGroupContainer';
import { TemplateStoreContainer } from '../library/templates/TemplateStoreContainer';
import { NewPostContainer } from './NewPostContainer';

/** Nothing here may lead to Skia: on a slow line it comes half a minute later. */
export const screens: ScreensOf<typeof startRoutes> = {
  newPost: NewPostContainer,
  assetsGroup: AssetsGroupContainer,
  templateStore: TemplateStoreContainer,
};
