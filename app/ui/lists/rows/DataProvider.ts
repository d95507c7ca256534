import { type AdRecord, isAdRecord, withAdRows } from './adRows';

/** Tells a list with fixed row sizes which rows to re-render. */
export interface DataProvider<Row> {
  rowHasChanged(before: Row, after: Row): boolean;
  /** Without it, a row's index is its key. */
  getStableId?(row: Row, index: number): string;
}

/** A list's rows with ads among them. */
export class AdDataProvider<Item, Ad extends AdRecord = AdRecord> implements DataProvider<Item | Ad> {
  readonly rows: readonly (Item | Ad)[];
  private readonly itemProvider: DataProvider<Item>;

  private constructor(itemProvider: DataProvider<Item>, rows: readonly (Item | Ad)[]) {
    this.itemProvider = itemProvider;
    this.rows = rows;
  }

  static fromDataProvider<Item, Ad extends AdRecord = AdRecord>(provider: DataProvider<Item>) {
    return new AdDataProvider<Item, Ad>(provider, []);
  }

  cloneWithRowsAndAd(
    items: readonly Item[] | null | undefined,
    adFrequency = 0,
    firstAdIndex = adFrequency,
    ads: readonly Ad[] = [],
  ): AdDataProvider<Item, Ad> {
    return new AdDataProvider(this.itemProvider, withAdRows(items ?? [], adFrequency, firstAdIndex, ads));
  }

  rowHasChanged = (before: Item | Ad, after: Item | Ad): boolean =>
    isAdRecord(before) || isAdRecord(after) || this.itemProvider.rowHasChanged(before, after);

  // One ad can be in several rows, so its id would not be unique.
  getStableId = (row: Item | Ad, index: number): string =>
    isAdRecord(row) ? `ad-${index}` : (this.itemProvider.getStableId?.(row, index) ?? String(index));
}
