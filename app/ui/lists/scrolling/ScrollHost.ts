import { createContext } from 'react';

import { Listeners } from '../../../platform/Listeners';

/** Connects a scroll view with the list inside it, which does not scroll by itself. */
export class ScrollHost {
  /** How far the list is scrolled, in points. */
  offset = 0;
  readonly scrolled = new Listeners();
  readonly scrollBegan = new Listeners();
  private onRefresh?: () => unknown;

  scrollTo(offset: number): void {
    if (offset === this.offset) return;
    this.offset = offset;
    this.scrolled.emit();
  }

  /** Sets the function that a pull to refresh calls. Returns a function to remove it. */
  refreshWith(onRefresh: () => unknown): () => void {
    this.onRefresh = onRefresh;
    return () => void (this.onRefresh = undefined);
  }

  refresh(): unknown {
    return this.onRefresh?.();
  }
}

export interface Hosting {
  host: ScrollHost;
  /** The size of the list's largest visible part. */
  size: { width: number; height: number };
}

/** Paging lists inside this context leave scrolling and pull to refresh to the host. */
export const ScrollHostContext = createContext<Hosting | undefined>(undefined);
