import { isListOf, StoredValue } from '../../../core/storage';
import { makeStore } from '../../../core/stores/makeStore';
import { FontItem } from './FontItem';
import { allFonts } from './fontTable';

const HISTORY_LENGTH = 3;

/** The titles of the fonts chosen last, newest first. */
const history = new StoredValue<string[]>(
  'fontsHistory',
  () => [],
  isListOf((title) => typeof title === 'string'),
);

/** The font list of one document. Its order stays while the document is open. */
export class FontStore {
  readonly items: FontItem[];
  /** An entry of the list, or a copy of one with other settings. */
  current: FontItem;

  constructor(fonts = allFonts.map((entry) => new FontItem(entry))) {
    const recent = history.get();
    const isRecent = (font: FontItem) => recent.includes(font.title);
    this.items = [...fonts.filter(isRecent), ...fonts.filter((font) => !isRecent(font))];
    this.current = this.items[0]!;
    makeStore(this, { items: false });
    this.setCurrent(this.current);
  }

  /** The user chose a font, or changed the settings of the current one. */
  onChange(font: FontItem): void {
    const recent = history.get();
    if (!recent.includes(font.title)) history.set([font.title, ...recent].slice(0, HISTORY_LENGTH));
    this.setCurrent(font);
  }

  setCurrent(font: FontItem): void {
    this.current.current = false;
    this.current = font;
    font.current = true;
    for (const item of this.items) item.current = item.title === font.title;
  }
}
