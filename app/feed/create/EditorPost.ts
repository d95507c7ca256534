import type { PostPictures } from './createPostRoutes';
import type { WrittenPost } from './PostDraft';

/** A post whose picture comes from the editor. It is stored with the editor's draft. */
export interface EditorPost {
  /** The assets used in all steps up to the current one. */
  assets: string[];
  written: Partial<WrittenPost>;
  /** The latest picture, and the panel that it shows. */
  picture?: PostPictures & { panel: string };
}

/** The editor that a post comes from. */
export interface OpenEditor {
  readonly post: EditorPost;
  readonly store: { readonly templateId: string | undefined; assetsId(): string[] };
  saveDraft(): void;
}
