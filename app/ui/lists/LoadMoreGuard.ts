/** Lets a list ask one page for each scroll, and none before the first. Each method answers whether to ask now. */
export class LoadMoreGuard {
  private onEndReachedCalledDuringMomentum = true;
  // The engine reports the end only once until the rows change, so a report that is turned away is kept.
  private turnedAway = false;

  scrollBegan(isAtEnd: boolean): boolean {
    const asks = this.turnedAway && isAtEnd;
    this.turnedAway = false;
    this.onEndReachedCalledDuringMomentum = asks;
    return asks;
  }

  endReached(): boolean {
    this.turnedAway = this.onEndReachedCalledDuringMomentum;
    this.onEndReachedCalledDuringMomentum = true;
    return !this.turnedAway;
  }
}
