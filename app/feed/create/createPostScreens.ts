import type { ScreensOf } from '../../core/navigation/feature';
import {
  CreatePostContainer,
  SharePlayerPostContainer,
  ShareSquadPostContainer,
} from './CreatePostContainer';
import type { createPostRoutes } from './createPostRoutes';

export const screens: ScreensOf<typeof createPostRoutes> = {
  createPost: CreatePostContainer,
  shareSquadPost: ShareSquadPostContainer,
  sharePlayerPost: SharePlayerPostContainer,
};
