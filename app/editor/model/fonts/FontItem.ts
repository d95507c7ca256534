import type { SkTypefaceFontProvider } from '@shopify/react-native-skia';

import { makeStore } from '../../../core/stores/makeStore';
import { allFonts, faceName, type FontEntry, type FontFamily } from './fontTable';
import { providerFor } from './typefaces';

/** The settings bar offers the first three. */
export type TextAlignment = 'left' | 'center' | 'right' | 'auto' | 'justify';
/** Null leaves a text as it was typed. */
export type TextCase = 'upper' | 'capitalize' | 'lower' | null;

/** A font in a stored document. All other fields come from `allFonts`. */
export type SavedFont = Pick<
  FontItem,
  'id' | 'title' | 'item' | 'current' | 'useItalic' | 'size' | 'alignment' | 'textCase'
>;

/** A font and its settings. Every text has its own copy. */
export class FontItem {
  readonly entry: FontEntry;
  /** The chosen weight, as an index of `items`. */
  item: number;
  /** Marks the font that is chosen in the font list. */
  current = false;
  useItalic = false;
  /** In points of the unscaled layer. */
  size = 28;
  alignment: TextAlignment = 'center';
  textCase: TextCase = null;

  constructor(entry: FontEntry) {
    this.entry = entry;
    this.item = entry.default;
    makeStore(this, { entry: false });
  }

  get id(): string {
    return this.entry.title;
  }

  get title(): string {
    return this.entry.title;
  }

  get subtitle(): string {
    return this.entry.subtitle;
  }

  get items(): readonly string[] {
    return this.entry.items;
  }

  get hasItalic(): boolean {
    return this.entry.hasItalic;
  }

  get fontFamily(): string {
    return this.fontFamilyForIndex(this.item);
  }

  get defaultFontFamily(): string {
    return this.fontFamilyForIndex(this.entry.default);
  }

  /** There are no italic files: every system slants the upright face. */
  get fontStyle(): 'italic' | 'normal' {
    return this.useItalic ? 'italic' : 'normal';
  }

  fontFamilyForIndex(index: number): string {
    return faceName(this.entry, index);
  }

  /** Whether the two look alike at the same size. */
  isEqual(other: FontItem): boolean {
    return this.getFontUUID() === other.getFontUUID() && this.textCase === other.textCase;
  }

  getFontUUID(): string {
    return [this.fontFamily, this.item, this.alignment, this.useItalic].join('_');
  }

  /** Loads the chosen face and the fallbacks that `text` needs. The same faces give the same object. */
  getSkiaFont(text: string): Promise<SkTypefaceFontProvider> {
    return providerFor(this.fontFamily, this.entry.standIn, text);
  }

  clone(): FontItem {
    const copy = new FontItem(this.entry);
    copy.deserialize({ ...this.serialize(), current: false });
    return copy;
  }

  setItem(index: number): void {
    if (this.items[index] !== undefined) this.item = index;
  }

  setSize(size: number): void {
    this.size = size;
  }

  setAlignment(alignment: TextAlignment): void {
    this.alignment = alignment;
  }

  setTextCase(textCase: TextCase): void {
    this.textCase = textCase;
  }

  toggleItalic(): void {
    if (this.hasItalic) this.useItalic = !this.useItalic;
  }

  serialize(): SavedFont {
    const { id, title, item, current, useItalic, size, alignment, textCase } = this;
    return { id, title, item, current, useItalic, size, alignment, textCase };
  }

  /** Applies saved settings. Those that are missing, or that this font doesn't support, stay unchanged. */
  deserialize(saved: Partial<SavedFont>): void {
    this.setItem(saved.item ?? this.item);
    this.current = saved.current ?? this.current;
    this.useItalic = this.hasItalic && (saved.useItalic ?? this.useItalic);
    this.size = saved.size ?? this.size;
    this.alignment = saved.alignment ?? this.alignment;
    if (saved.textCase !== undefined) this.textCase = saved.textCase;
  }
}

/** The first row of a family, at its default weight. */
export function makeFontItem(
  family: FontFamily,
  size: number,
  alignment: TextAlignment,
  textCase: TextCase,
): FontItem {
  const font = new FontItem(allFonts.find((entry) => entry.family === family) ?? allFonts[0]);
  font.deserialize({ size, alignment, textCase });
  return font;
}

export function deserializeFont(saved: Partial<SavedFont>): FontItem {
  const font = new FontItem(allFonts.find(({ title }) => title.includes(saved.title ?? '')) ?? allFonts[0]);
  font.deserialize(saved);
  return font;
}
