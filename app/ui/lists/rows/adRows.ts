// `frequency` is the number of items between two ads, 0 for no ads. The first ad comes before the item with
// the index `first`, from 1 to `frequency`. A common index counts the rows of the merged list.

export interface AdRecord {
  id: string;
  isAd: true;
}

export const isAdRecord = (row: unknown): row is AdRecord => (row as Partial<AdRecord> | null)?.isAd === true;

const needsToInsertAd = (itemIndex: number, frequency: number, first: number): boolean =>
  frequency !== 0 && itemIndex > 0 && itemIndex % frequency === first % frequency;

export const isAdIndex = (commonIndex: number, frequency: number, first: number): boolean =>
  commonIndex % (frequency + 1) === first;

export const commonIndexToAdIndex = (commonIndex: number, frequency: number, first: number): number =>
  Math.floor((commonIndex - first) / (frequency + 1));

/** For the index of an ad, returns the item right after it. */
export function commonIndexToItemIndex(commonIndex: number, frequency: number, first: number): number {
  if (frequency === 0) return commonIndex;
  const fullRounds = Math.floor(commonIndex / (frequency + 1));
  return commonIndex - fullRounds - (commonIndex % (frequency + 1) > first ? 1 : 0);
}

/**
 * Inserts the ads in turn, starting again with the first when there are more places than ads. No ad is
 * inserted before an item whose index is below `from`.
 */
export function withAdRows<Item, Ad>(
  items: readonly Item[],
  frequency: number,
  first: number,
  ads: readonly Ad[],
  from = 0,
) {
  if (frequency === 0 || ads.length === 0) return items;
  let placed = 0;
  return items.flatMap((item, index): (Item | Ad)[] =>
    index >= from && needsToInsertAd(index, frequency, first) ? [ads[placed++ % ads.length]!, item] : [item],
  );
}
