// @vitest-environment happy-dom
import { beforeEach, describe, expect, test } from 'vitest';

import { faceFiles } from '../../../assets/editorFonts/faceFiles';
import { getArray, setArray } from '../../../core/storage';
import { deserializeFont, FontItem, makeFontItem } from './FontItem';
import { FontStore } from './FontStore';
import { allFonts, EMOJI_FACE, faceName, LAST_RESORT_FACE } from './fontTable';

const titleOf = (row: number) => allFonts[row - 1]!.title;

describe('the table', () => {
  test('has a file for each face, and no other', () => {
    const faces = allFonts.flatMap((font) => [
      ...font.items.map((_, weight) => faceName(font, weight)),
      font.standIn ?? LAST_RESORT_FACE,
    ]);
    expect(new Set(Object.keys(faceFiles))).toEqual(new Set([...faces, EMOJI_FACE]));
  });

  test('has 32 fonts, each of which is read back as it was saved', () => {
    expect(allFonts).toHaveLength(32);
    for (const entry of allFonts) {
      const font = new FontItem(entry);
      font.setItem(entry.items.length - 1);
      font.toggleItalic();
      font.deserialize({ size: 41, alignment: 'left', textCase: 'lower' });
      const read = deserializeFont(JSON.parse(JSON.stringify(font.serialize())));
      expect(read.entry).toBe(entry);
      expect(read.serialize()).toEqual(font.serialize());
    }
  });
});

describe('a font', () => {
  test.each([
    [{ title: 'Nobody', item: 3, useItalic: true }, 'Unbounded-Black', false],
    [{ title: 'Festival' }, 'AmaticSC-Bold', false],
    [{ title: titleOf(26), item: 9, useItalic: true }, 'RobotoCondensed-Black', true],
    [{ title: titleOf(10), item: -1 }, 'Oswald-Medium', false],
    [{ title: titleOf(10), item: 0 }, 'Oswald-Regular', false],
    [{}, 'Unbounded-Black', false],
  ])('saved as %j is read as %s', (saved, fontFamily, useItalic) => {
    expect(deserializeFont(saved)).toMatchObject({ fontFamily, useItalic, size: 28 });
  });

  test('is made from the first row of its family', () => {
    expect(makeFontItem('Oswald', 30, 'right', 'upper')).toMatchObject({
      title: titleOf(4),
      item: 2,
      size: 30,
      alignment: 'right',
      textCase: 'upper',
    });
  });

  test.each<[string, (font: FontItem) => void, boolean]>([
    ['size', (font) => font.setSize(9), true],
    ['weight', (font) => font.setItem(0), false],
    ['alignment', (font) => font.setAlignment('left'), false],
    ['case', (font) => font.setTextCase(null), false],
    ['italic', (font) => font.toggleItalic(), false],
  ])('keeps its %s when that of its copy changes', (_, change, staysEqual) => {
    const font = makeFontItem('OpenSans', 30, 'right', 'upper');
    const [before, copy] = [font.serialize(), font.clone()];
    expect(copy.serialize()).toEqual(before);
    change(copy);
    expect(font.serialize()).toEqual(before);
    expect(copy.isEqual(font)).toBe(staysEqual);
  });
});

describe('the font list', () => {
  beforeEach(() => setArray('fontsHistory', []));
  const marked = (store: FontStore) => store.items.filter((font) => font.current).map((font) => font.title);

  test('starts with the three fonts added last, in the order of the table', () => {
    const first = new FontStore();
    expect(marked(first)).toEqual([titleOf(1)]);
    for (const row of [30, 9, 2, 25, 9]) first.onChange(first.items[row - 1]!);
    expect(getArray('fontsHistory', [])).toEqual([25, 2, 9].map(titleOf));

    const next = new FontStore();
    expect(next.items.slice(0, 5).map((font) => font.title)).toEqual([2, 9, 25, 1, 3].map(titleOf));
    expect(next.items).toHaveLength(32);
    expect(marked(next)).toEqual([titleOf(2)]);
  });

  test('marks the entry of a copy that is made current', () => {
    const store = new FontStore();
    const copy = store.items[5]!.clone();
    store.onChange(copy);
    expect(store.current).toBe(copy);
    expect(marked(store)).toEqual([titleOf(6)]);
  });
});
