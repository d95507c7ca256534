import { route } from '../../core/navigation/feature';
import type { PickedMedia } from '../../platform/media/PickedMedia';

/** Sizes are in points. */
export interface PostPictures {
  image: PickedMedia;
  thumbImage: PickedMedia;
}

/** Separate from the feed's routes, so that the first screen loads without the code for dragging. */
export const createPostRoutes = {
  createPost: route<PostPictures>(),
  shareSquadPost: route<PostPictures & { squadId: string; lineUp: string }>(),
  sharePlayerPost: route<PostPictures & { playerId: string; season: string }>(),
};
