/*
 * Checks that the merged rows and the index arithmetic agree on where ads go. Rows with ids such
 * as I4 and A0 are merged by the provider, and their order is compared with a written one or with
 * what the index functions give. The layout tests use providers that echo the index they are asked
 * for, so a wrong conversion shows in the type or height.
 */
import { describe, expect, it } from 'vitest';

import { commonIndexToAdIndex, commonIndexToItemIndex, isAdIndex } from './adRows';
import { AdDataProvider } from './DataProvider';
import {
  AD_LAYOUT_TYPE,
  AdLayoutProvider,
  type LayoutProvider,
  OUT_OF_BOUND_LAYOUT_TYPE,
} from './LayoutProvider';

const upTo = (length: number) => Array.from({ length }, (_, index) => index);
const items = (count: number) => upTo(count).map((index) => ({ id: `I${index}` }));
const ads = (count: number) => upTo(count).map((index) => ({ id: `A${index}`, isAd: true as const }));
const provider = AdDataProvider.fromDataProvider<{ id: string }>({
  rowHasChanged: (a, b) => a.id !== b.id,
  getStableId: ({ id }) => id,
});

describe('ad rows', () => {
  // No ad comes before I0, so with a frequency of 3, a `first` of 0 gives the same rows as 3,
  // which is also the default for undefined.
  it.each([
    [8, 3, 1, 2, 'I0 A0 I1 I2 I3 A1 I4 I5 I6 A0 I7'],
    [7, 3, 1, 2, 'I0 A0 I1 I2 I3 A1 I4 I5 I6'],
    [7, 3, 3, 1, 'I0 I1 I2 A0 I3 I4 I5 A0 I6'],
    [4, 3, 0, 1, 'I0 I1 I2 A0 I3'],
    [4, 3, undefined, 1, 'I0 I1 I2 A0 I3'],
    [3, 0, 1, 2, 'I0 I1 I2'],
    [3, undefined, 1, 2, 'I0 I1 I2'],
    [3, 2, 1, 0, 'I0 I1 I2'],
  ])('%i items, every %s from %s, %i ads', (count, frequency, first, adCount, expected) => {
    const { rows } = provider.cloneWithRowsAndAd(items(count), frequency, first, ads(adCount));
    expect(rows.map(({ id }) => id).join(' ')).toBe(expected);
  });

  it('maps every merged row to its item or its ad', () => {
    for (const frequency of [1, 2, 3, 5]) {
      for (let first = 1; first <= frequency; first++) {
        // At a frequency of 1, 17 items leave 16 places, so 20 ads never start over.
        // `commonIndexToAdIndex` counts places and does not wrap round.
        const { rows } = provider.cloneWithRowsAndAd(items(17), frequency, first, ads(20));
        const mapped = rows.map((_, index) =>
          isAdIndex(index, frequency, first)
            ? `A${commonIndexToAdIndex(index, frequency, first)}`
            : `I${commonIndexToItemIndex(index, frequency, first)}`,
        );
        expect(mapped).toEqual(rows.map(({ id }) => id));
      }
    }
  });

  it('counts ads as changed, and gives one ad in two places two keys', () => {
    const store = provider.cloneWithRowsAndAd(items(5), 2, 1, ads(1));
    expect(store.rows.map((row) => store.rowHasChanged(row, { ...row }))).toEqual(
      store.rows.map((row) => 'isAd' in row),
    );
    expect(store.rowHasChanged({ id: 'a' }, { id: 'b' })).toBe(true);
    // The ad stands at rows 1 and 4, which gives `ad-1` and `ad-4`. The method can be passed
    // unbound because it is an arrow function property.
    expect(new Set(store.rows.map(store.getStableId)).size).toBe(7);
  });
});

describe('AdLayoutProvider', () => {
  const sized = (width: number, typeOf: LayoutProvider['typeOf']): LayoutProvider => ({
    typeOf,
    sizeOf: (_type, index) => ({ width, height: index }),
  });
  const itemLayouts = sized(100, (index) => index);

  // Without an ad, index 1 falls back to the item after its place, which index 2 shows too. Hence
  // the repeated 1 and 4.
  it.each([
    ['with ads', 3, 'banner', [0, AD_LAYOUT_TYPE, 1, 2, 3, AD_LAYOUT_TYPE, 4]],
    ['still counts the empty places without ads', 3, OUT_OF_BOUND_LAYOUT_TYPE, [0, 1, 1, 2, 3, 4, 4]],
    ['without a frequency', 0, 'banner', upTo(7)],
  ])('%s', (_, frequency, adType, types) => {
    const layouts = new AdLayoutProvider(
      itemLayouts,
      sized(300, () => adType),
      frequency,
      1,
    );
    expect(upTo(7).map((index) => layouts.typeOf(index))).toEqual(types);
  });

  it('looks up each size by the index among the items or the ads', () => {
    const layouts = new AdLayoutProvider(
      itemLayouts,
      sized(300, () => 'banner'),
      3,
      1,
    );
    // The ad index is floor((9 - 1) / 4) = 2. The item index is 10 - 2 full rounds - 1 ad in this
    // round = 7.
    expect(layouts.sizeOf(AD_LAYOUT_TYPE, 9)).toEqual({ width: 300, height: 2 });
    expect(layouts.sizeOf(7, 10)).toEqual({ width: 100, height: 7 });
  });
});
