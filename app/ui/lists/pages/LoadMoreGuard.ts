/** Fetches the next page. May resolve to false if no page loaded: it was too early, or the request failed. */
export type LoadMore = () => unknown;

/**
 * Decides when a list fetches its next page. FlashList calls `onEndReached` only once until the rows change.
 * So if a call brought no page, the page is fetched when the next scroll begins at the end.
 */
export class LoadMoreGuard {
  private readonly onePerScroll: boolean;
  private onEndReachedCalledDuringMomentum = true;
  private owesPage = false;

  /** With `onePerScroll`, each scroll fetches at most one page, and the first needs a scroll. */
  constructor({ onePerScroll }: { onePerScroll: boolean }) {
    this.onePerScroll = onePerScroll;
  }

  scrollBegan(isAtEnd: boolean, loadMore: LoadMore): void {
    const retries = this.owesPage && isAtEnd;
    this.owesPage = false;
    this.onEndReachedCalledDuringMomentum = false;
    if (retries) this.endReached(loadMore);
  }

  endReached(loadMore: LoadMore): void {
    this.owesPage = this.onePerScroll && this.onEndReachedCalledDuringMomentum;
    if (this.owesPage) return;
    this.onEndReachedCalledDuringMomentum = true;
    void Promise.resolve(loadMore()).then((loaded) => {
      if (loaded === false) this.owesPage = true;
    });
  }
}
