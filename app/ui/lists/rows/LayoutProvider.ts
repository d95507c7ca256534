import { commonIndexToAdIndex, commonIndexToItemIndex, isAdIndex } from './adRows';

export const AD_LAYOUT_TYPE = 'AD_LAYOUT';

/** The type that the provider of ad layouts returns for an index without an ad. */
export const OUT_OF_BOUND_LAYOUT_TYPE = 'OUT_OF_BOUND_LAYOUT_TYPE';

export type LayoutType = string | number;

/** Returns the type and size of each row before it is rendered. Rows narrower than the list form columns. */
export interface LayoutProvider {
  typeOf(index: number): LayoutType;
  sizeOf(type: LayoutType, index: number): { width: number; height: number };
}

/** The layouts of a list with ads: each row is looked up by its index among the items or among the ads. */
export class AdLayoutProvider implements LayoutProvider {
  private readonly items: LayoutProvider;
  private readonly ads: LayoutProvider;
  private readonly rule: [frequency: number, first: number];

  constructor(items: LayoutProvider, ads: LayoutProvider, adFrequency: number, firstAdIndex: number) {
    this.items = items;
    this.ads = ads;
    this.rule = [adFrequency, firstAdIndex];
  }

  typeOf(index: number): LayoutType {
    const [frequency] = this.rule;
    const holdsAd =
      frequency !== 0 &&
      isAdIndex(index, ...this.rule) &&
      this.ads.typeOf(commonIndexToAdIndex(index, ...this.rule)) !== OUT_OF_BOUND_LAYOUT_TYPE;
    return holdsAd ? AD_LAYOUT_TYPE : this.items.typeOf(commonIndexToItemIndex(index, ...this.rule));
  }

  sizeOf(type: LayoutType, index: number) {
    return type === AD_LAYOUT_TYPE
      ? this.ads.sizeOf(type, commonIndexToAdIndex(index, ...this.rule))
      : this.items.sizeOf(type, commonIndexToItemIndex(index, ...this.rule));
  }
}
