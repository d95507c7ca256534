/** Asks for the next page. May tell, by resolving to false, that none came: it was too early, or it failed. */
export type LoadMore = () => unknown;

/**
 * Decides when a list asks for its next page. The engine reports the end only once until the rows change,
 * so a report that brought no page is kept, and asked when the next scroll begins at the end.
 */
export class LoadMoreGuard {
  private readonly onePerScroll: boolean;
  private onEndReachedCalledDuringMomentum = true;
  private owesPage = false;

  /** With `onePerScroll` there is one page for each scroll, and none before the first. */
  constructor({ onePerScroll }: { onePerScroll: boolean }) {
    this.onePerScroll = onePerScroll;
  }

  scrollBegan(isAtEnd: boolean, loadMore: LoadMore): void {
    const asks = this.owesPage && isAtEnd;
    this.owesPage = false;
    this.onEndReachedCalledDuringMomentum = false;
    if (asks) this.endReached(loadMore);
  }

  endReached(loadMore: LoadMore): void {
    this.owesPage = this.onePerScroll && this.onEndReachedCalledDuringMomentum;
    if (this.owesPage) return;
    this.onEndReachedCalledDuringMomentum = true;
    void Promise.resolve(loadMore()).then((came) => {
      if (came === false) this.owesPage = true;
    });
  }
}
