import { route } from '../../core/navigation/feature';
import type { PickedMedia } from '../../platform/media/PickedMedia';

/** Sizes are in points. */
export interface PostPictures {
  image: PickedMedia;
  thumbImage: PickedMedia;
}

/** A table apart from the feed's, so that the first screen comes without the code for dragging. */
export const createPostRoutes = {
  createPost: route<PostPictures>(),
  shareSquadPost: route<PostPictures & { squadId: string; lineUp: string }>(),
  sharePlayerPost: route<PostPictures & { playerId: string; season: string }>(),
};
