import { createContext } from 'react';

import { Listeners } from '../../../platform/Listeners';

/** What a scroll view tells a list that lies inside it and does not scroll by itself. */
export class ScrollHost {
  /** How much of the list has passed the top. */
  offset = 0;
  readonly scrolled = new Listeners();
  readonly scrollBegan = new Listeners();
  private onRefresh?: () => unknown;

  scrollTo(offset: number): void {
    if (offset === this.offset) return;
    this.offset = offset;
    this.scrolled.emit();
  }

  /** Answers how to stop. */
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
  /** The most of the list that can show at once. */
  size: { width: number; height: number };
}

/** A paging list below this leaves the scrolling, and the pull to refresh, to the host. */
export const ScrollHostContext = createContext<Hosting | undefined>(undefined);
