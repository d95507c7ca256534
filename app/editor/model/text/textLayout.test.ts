import { Skia, TextAlign } from '@shopify/react-native-skia';
import { describe, expect, test, vi } from 'vitest';

import { FontItem, makeFontItem, type TextAlignment } from '../fonts/FontItem';
import { allFonts, type FontFamily } from '../fonts/fontTable';
import {
  buildParagraph,
  convertTextAlign,
  getBestWidthTextLayout,
  measureSkiaTextLayout,
  textForCase,
  type ParagraphLook,
} from './textLayout';

const fontOf = (family: FontFamily) => makeFontItem(family, 28, 'center', null);

async function laidOut(text: string, font: FontItem, width = 300, look?: ParagraphLook) {
  const paragraph = buildParagraph(text, font, await font.getSkiaFont(text), look);
  paragraph.layout(width);
  return paragraph;
}

async function pixelsOf(text: string, font: FontItem, look?: ParagraphLook) {
  const surface = Skia.Surface.Make(100, 50)!;
  (await laidOut(text, font, 100, look)).paint(surface.getCanvas(), 0, 0);
  return (surface.makeImageSnapshot().readPixels() as Uint8Array).join();
}

describe('faces', () => {
  test('a face that failed to load is loaded again', async () => {
    vi.spyOn(Skia.Data, 'fromURI').mockRejectedValueOnce(new Error('Offline'));
    const measure = () => measureSkiaTextLayout('Goal', fontOf('Lobster'), 200);
    await expect(measure()).rejects.toThrow("Couldn't create typeface for Lobster-Regular");
    expect((await measure()).width).toBeGreaterThan(30);
  });

  test.each([
    ['Müller\n9', ['Anton-Regular']],
    ['Гол', ['Anton-Regular', 'Oswald-Bold']],
    ['Goal ❤️', ['Anton-Regular', 'Twemoji']],
    ['★', ['Anton-Regular', 'Inter-SemiBold', 'Twemoji']],
  ])('%j loads only %j', async (text, faces) => {
    const provider = await fontOf('Anton').getSkiaFont(text);
    const loaded = Array.from({ length: provider.countFamilies() }, (_, index) =>
      provider.getFamilyName(index),
    );
    expect(loaded.sort()).toEqual(faces);
  });

  const letters = 'az äöüß éèêëàâçîïôœùûÿ áíóúñ ãõ ìò ĳ ąćęłńśźż абвгдеёжзийклмнопрстуфхцчшщъыьэюя ćčšžğışț';
  const texts = [letters, letters.toUpperCase(), '09 ¿¡«»„“”’–…€£№', '⚽🔥🏆❤️👍🏽🇵🇱1️⃣🏴󠁧󠁢󠁥󠁮󠁧󠁿👨‍👩‍👧'];

  test.each(allFonts)('$family shows all nine languages and emoji, in every weight', async (entry) => {
    const font = new FontItem(entry);
    const missingIn = async (text: string): Promise<number[]> =>
      (
        (await laidOut(text, font)) as unknown as { ref: { unresolvedCodepoints(): number[] } }
      ).ref.unresolvedCodepoints();
    for (const weight of entry.items.keys()) {
      font.setItem(weight);
      for (const text of texts) expect(String.fromCodePoint(...(await missingIn(text)))).toBe('');
    }
    expect(await missingIn('球')).toHaveLength(1);
  });

  test.each(allFonts)('with $family, joined emoji are as wide as one', async (entry) => {
    const widthOf = async (text: string) => (await laidOut(text, new FontItem(entry))).getLongestLine();
    const one = await widthOf('⚽');
    for (const emoji of ['1️⃣', '0️⃣', '#️⃣', '❤️‍🔥', '🏃🏽‍♀️', '👩‍❤️‍👨', '🏳️‍🌈', '🏴󠁧󠁢󠁥󠁮󠁧󠁿'])
      expect(await widthOf(emoji), emoji).toBeCloseTo(one);
  });
});

describe('styles', () => {
  test.each([
    ['upper', 'WHAT A  GOAL\nSON'],
    ['lower', 'what a  goal\nson'],
    ['capitalize', 'What A  Goal\nson'],
    [null, 'wHAT a  goal\nSon'],
  ] as const)('the case rule %s gives %j', (rule, shown) => {
    expect(textForCase('wHAT a  goal\nSon', rule)).toBe(shown);
  });

  test.each([
    ['auto', TextAlign.Start],
    ['justify', TextAlign.Justify],
    ['left', TextAlign.Left],
    ['constructor', TextAlign.Left],
  ])('the alignment %s is understood', (word, alignment) => {
    expect(convertTextAlign(word as TextAlignment)).toBe(alignment);
  });

  test("a shadow's opacity only switches it on", async () => {
    const withShadow = (opacity: number) =>
      pixelsOf('Goal', fontOf('Jost'), {
        shadow: { color: 'red', offsetX: 3, offsetY: 3, blur: 0, opacity },
      });
    expect(await withShadow(0)).toBe(await pixelsOf('Goal', fontOf('Jost')));
    expect(await withShadow(1)).toBe(await withShadow(100));
    expect(await withShadow(1)).not.toBe(await withShadow(0));
  });

  test('italic is drawn slanted', async () => {
    const slanted = fontOf('Jost');
    slanted.toggleItalic();
    expect(await pixelsOf('Goal', slanted)).not.toBe(await pixelsOf('Goal', fontOf('Jost')));
  });
});

describe('measuring', () => {
  const sentence = 'Ninety minutes and no excuses tonight';

  test('returns the size of the lines, not the available width', async () => {
    const measure = (text: string, width: number, maxLines?: number) =>
      measureSkiaTextLayout(text, fontOf('Oswald'), width, maxLines);
    const word = await measure('Ninety', 200);
    expect(await measure('Ninety', 1000)).toEqual(word);
    expect(await measure(sentence, 90, 1)).toEqual(word);
    expect((await measure(sentence, 200)).height).toBe(2 * word.height);
    expect((await measure('', 200)).width).toBe(0);
  });

  test.each(allFonts)(
    'a text in $family wraps alike when it is drawn in its measured frame',
    async (entry) => {
      const font = new FontItem(entry);
      for (const text of [sentence, 'GOAL', 'Top bins 🔥', 'Гол года']) {
        const { width, height } = await measureSkiaTextLayout(text, font, 260);
        expect((await laidOut(text, font, width)).getHeight(), text).toBe(height);
      }
    },
  );

  test.each([
    ['Oswald', 'Montserrat'],
    ['Montserrat', 'Oswald'],
    ['Jost', 'Jost'],
  ] as const)('a text keeps its number of lines from %s to %s', async (from, to) => {
    const newFont = makeFontItem(to, 28, 'center', 'upper');
    const lines = (await laidOut(sentence, fontOf(from), 220)).getLineMetrics().length;
    const { width } = await getBestWidthTextLayout(sentence, fontOf(from), 220, newFont);
    expect((await laidOut(sentence.toUpperCase(), newFont, width)).getLineMetrics()).toHaveLength(lines);
  });

  test('the search for a width gives up after ten steps', async () => {
    const [tiny, large] = [makeFontItem('Oswald', 4, 'center', null), fontOf('Unbounded')];
    expect(await getBestWidthTextLayout(sentence, tiny, 100, large)).toEqual(
      await measureSkiaTextLayout(sentence, large, 100 * 1.1 ** 10),
    );
  });
});
