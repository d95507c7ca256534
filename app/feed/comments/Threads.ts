import { observableShallow } from 'mobx';

import type { CommentList } from '../../api/generated/postFragments';
import { makeStore } from '../../core/stores/makeStore';

export type Comment = Omit<CommentList, 'lastComments'>;

export interface CommentRow {
  comment: Comment;
  /** The root comment of a reply. Undefined for a root comment. */
  parentId?: string;
  /** How many of a root's replies are not shown. */
  moreReplies: number;
  /** Whether a root's replies are being loaded. */
  pending: boolean;
}

/** `offset` counts from the newest reply, but the page is returned oldest first. */
export type LoadReplies = (rootId: string, page: { first: number; offset: number }) => Promise<Comment[]>;

const REPLIES_AT_ONCE = 3;

const oldestFirst = (root: CommentList): Comment[] => [...root.lastComments].reverse();
const holds = (replies: readonly Comment[], { id }: Comment) => replies.some((reply) => reply.id === id);

/** Merges comments into a list, oldest first. */
export function mergeComments<Entry extends Comment>(
  shown: readonly Entry[],
  added: readonly Entry[],
): Entry[] {
  const time = (comment: Comment) => Date.parse(comment.created.formatted);
  return [...added, ...shown.filter((comment) => !holds(added, comment))].sort((a, b) => time(a) - time(b));
}

/** The replies that one comments screen shows under the root comments. Those are in Apollo's cache. */
export class Threads {
  /** By the root's id, oldest first. */
  replies = new Map<string, readonly Comment[]>();
  loadingRootId: string | undefined = undefined;
  /** The user's latest reply. */
  writtenId: string | undefined = undefined;

  readonly #load: LoadReplies;
  /** Root comments whose replies come from a cached list. The server's response may replace them. */
  readonly #provisional = new Set<string>();
  #isLoaded = false;

  constructor(load: LoadReplies) {
    this.#load = load;
    makeStore(this, { replies: observableShallow, rowsOf: false });
  }

  /** Adds the latest replies of new root comments. `isLoaded` is false for roots from the cache. */
  seed(roots: readonly CommentList[], isLoaded: boolean): void {
    this.#isLoaded ||= isLoaded;
    for (const root of roots) {
      const unseeded = !this.replies.has(root.id) && root.lastComments.length > 0;
      if (!unseeded && !this.#provisional.delete(root.id)) continue;
      this.replies.set(root.id, oldestFirst(root));
      if (!this.#isLoaded) this.#provisional.add(root.id);
    }
  }

  rowsOf(roots: readonly CommentList[]): CommentRow[] {
    return roots.flatMap((root) => {
      const replies = this.replies.get(root.id) ?? oldestFirst(root);
      const moreReplies = Math.max(0, root.commentsCount - replies.length);
      return [
        { comment: root, moreReplies, pending: root.id === this.loadingRootId },
        ...replies.map((comment) => ({ comment, parentId: root.id, moreReplies: 0, pending: false })),
      ];
    });
  }

  /** Shows some older replies, or hides them if all are shown. Rejects if they can't be loaded. */
  async expandOrHide({ comment: { id }, moreReplies }: CommentRow): Promise<void> {
    if (this.loadingRootId !== undefined) return;
    if (moreReplies === 0) return this.set(id, []);
    const shown = this.replies.get(id) ?? [];
    const first = Math.min(REPLIES_AT_ONCE, moreReplies);
    this.setLoading(id);
    try {
      let page = await this.#load(id, { first, offset: shown.length });
      // New replies have pushed known ones into this page. Only a page from the start includes the new ones.
      if (page.some((reply) => holds(shown, reply))) {
        page = await this.#load(id, { first: shown.length + first, offset: 0 });
      }
      this.set(id, mergeComments(this.replies.get(id) ?? [], page));
    } finally {
      this.setLoading(undefined);
    }
  }

  addReply(reply: Comment, rootId: string): void {
    const shown = this.replies.get(rootId) ?? [];
    if (!holds(shown, reply)) this.set(rootId, [...shown, reply]);
    this.writtenId = reply.id;
  }

  /** Returns a function that restores them. */
  removeReplies(rootId: string, isRemoved: (reply: Comment) => boolean): () => void {
    const removed = this.replies.get(rootId)?.filter(isRemoved) ?? [];
    this.change(rootId, (shown) => shown.filter((reply) => !isRemoved(reply)));
    return () => this.change(rootId, (shown) => mergeComments(shown, removed));
  }

  flipLike(replyId: string, rootId: string): void {
    this.change(rootId, (shown) =>
      shown.map((reply) =>
        reply.id === replyId
          ? { ...reply, meLikes: !reply.meLikes, likesCount: reply.likesCount + (reply.meLikes ? -1 : 1) }
          : reply,
      ),
    );
  }

  private change(rootId: string, change: (shown: readonly Comment[]) => readonly Comment[]): void {
    const shown = this.replies.get(rootId);
    if (shown) this.set(rootId, change(shown));
  }

  private set(rootId: string, replies: readonly Comment[]): void {
    this.#provisional.delete(rootId);
    this.replies.set(rootId, replies);
  }

  private setLoading(rootId: string | undefined): void {
    this.loadingRootId = rootId;
  }
}
