import type { PostPictures } from './createPostRoutes';
import type { WrittenPost } from './PostDraft';

/** What is there of a post whose picture comes from the editor. It is kept with the editor's draft. */
export interface PostInWork {
  /** Those used for all steps up to the one that is shown. */
  assets: string[];
  written: Partial<WrittenPost>;
  /** The picture that it was last given, and the panel that this shows. */
  picture?: PostPictures & { panel: string };
}

/** The editor's work behind a post. */
export interface EditorWork {
  readonly post: PostInWork;
  readonly store: { readonly templateId: string | undefined; assetsId(): string[] };
}
