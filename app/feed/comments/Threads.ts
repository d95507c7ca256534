import { observableShallow } from 'mobx';

import type { CommentList } from '../../api/generated/postFragments';
import { makeStore } from '../../core/stores/makeStore';

export type Comment = Omit<CommentList, 'lastComments'>;

export interface CommentRow {
  comment: Comment;
  /** The root of a reply; a root has none. */
  parentId?: string;
  /** How many of a root's replies are not shown. */
  moreReplies: number;
  /** Whether a root's replies are being loaded. */
  pending: boolean;
}

/** `offset` counts from the newest reply; the page comes oldest first. */
export type LoadReplies = (rootId: string, page: { first: number; offset: number }) => Promise<Comment[]>;

const REPLIES_AT_ONCE = 3;

const oldestFirst = (root: CommentList): Comment[] => [...root.lastComments].reverse();
const holds = (replies: readonly Comment[], { id }: Comment) => replies.some((reply) => reply.id === id);

/** Adds comments to a list that is in the order of their writing. */
export function mergeComments<Entry extends Comment>(
  held: readonly Entry[],
  added: readonly Entry[],
): Entry[] {
  const time = (comment: Comment) => Date.parse(comment.created.formatted);
  return [...added, ...held.filter((comment) => !holds(added, comment))].sort((a, b) => time(a) - time(b));
}

/** The replies that one comments screen shows under its roots. The roots themselves live in the cache. */
export class Threads {
  /** By the root's id, oldest first. */
  replies = new Map<string, readonly Comment[]>();
  loadingRootId: string | undefined = undefined;
  /** The reply that the user has written last. */
  writtenId: string | undefined = undefined;

  readonly #load: LoadReplies;
  /** Threads taken from a cached list, which the server's first answer may still replace. */
  readonly #provisional = new Set<string>();
  #answered = false;

  constructor(load: LoadReplies) {
    this.#load = load;
    makeStore(this, { replies: observableShallow, rowsOf: false });
  }

  /** Starts the threads of new roots with their last replies. `answered`: these roots are not just the cached ones. */
  seed(roots: readonly CommentList[], answered: boolean): void {
    this.#answered ||= answered;
    for (const root of roots) {
      const unseeded = !this.replies.has(root.id) && root.lastComments.length > 0;
      if (!unseeded && !this.#provisional.delete(root.id)) continue;
      this.replies.set(root.id, oldestFirst(root));
      if (!this.#answered) this.#provisional.add(root.id);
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

  /** The link under a root: shows some older replies, or closes the thread when all are shown. Rejects when they can't be loaded. */
  async expandOrHide({ comment: { id }, moreReplies }: CommentRow): Promise<void> {
    if (this.loadingRootId !== undefined) return;
    if (moreReplies === 0) return this.set(id, []);
    const held = this.replies.get(id) ?? [];
    const first = Math.min(REPLIES_AT_ONCE, moreReplies);
    this.setLoading(id);
    try {
      let page = await this.#load(id, { first, offset: held.length });
      // Newer replies have pushed known ones into the page, and only a page from the start reaches them.
      if (page.some((reply) => holds(held, reply))) {
        page = await this.#load(id, { first: held.length + first, offset: 0 });
      }
      this.set(id, mergeComments(this.replies.get(id) ?? [], page));
    } finally {
      this.setLoading(undefined);
    }
  }

  addReply(reply: Comment, rootId: string): void {
    const held = this.replies.get(rootId) ?? [];
    if (!holds(held, reply)) this.set(rootId, [...held, reply]);
    this.writtenId = reply.id;
  }

  /** Answers the function that puts them back. */
  removeReplies(rootId: string, isMeant: (reply: Comment) => boolean): () => void {
    const removed = this.replies.get(rootId)?.filter(isMeant) ?? [];
    this.change(rootId, (held) => held.filter((reply) => !isMeant(reply)));
    return () => this.change(rootId, (held) => mergeComments(held, removed));
  }

  flipLike(replyId: string, rootId: string): void {
    this.change(rootId, (held) =>
      held.map((reply) =>
        reply.id === replyId
          ? { ...reply, meLikes: !reply.meLikes, likesCount: reply.likesCount + (reply.meLikes ? -1 : 1) }
          : reply,
      ),
    );
  }

  private change(rootId: string, change: (held: readonly Comment[]) => readonly Comment[]): void {
    const held = this.replies.get(rootId);
    if (held) this.set(rootId, change(held));
  }

  private set(rootId: string, replies: readonly Comment[]): void {
    this.#provisional.delete(rootId);
    this.replies.set(rootId, replies);
  }

  private setLoading(rootId: string | undefined): void {
    this.loadingRootId = rootId;
  }
}
