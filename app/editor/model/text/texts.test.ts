/*
 * Runs the edits of a text layer on a test document and checks the frames, fonts and colours that
 * they leave behind. The helpers lay out a sentence for a width of 250, then compare the middle of
 * its lines or a line count derived from their height. Boxes are compared through `near` where
 * scaling or margins bring in fractions. One case replaces font loading to force a slow and a
 * failing font.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';

import { createGradientBackground, createSolidColorBackground } from '../backgrounds';
import { FontItem, makeFontItem } from '../fonts/FontItem';
import { allFonts } from '../fonts/fontTable';
import { resizePanelForItem } from '../format/resize';
import { centerRect, type Rect } from '../geometry';
import type { TextDraggable } from '../layers';
import { testDocument } from '../testLayers';
import { contentFrame, frameAround, SkiaBackgrounds } from './textBackgrounds';
import {
  changeFont,
  changeStyle,
  changeText,
  changeTextBackground,
  changeWidth,
  makeText,
  textBox,
} from './texts';
import { SkiaTextStyles } from './textStyles';
import { measureText } from './typesetting';

// Vitest hoists this above the imports, so modules that import the root store get this small
// object instead.
vi.mock('../../../core/rootStore', () => ({ rootStore: { profile: { recentColors: [] } } }));

// Without this, the font loading spy would stay on the prototype of `FontItem` for the later test
// of every font.
afterEach(() => void vi.restoreAllMocks());

const SENTENCE = 'What a goal that was, in the very last minute';
const red = createSolidColorBackground('red');
const preset = (id: string) => SkiaTextStyles.find((style) => style.id === id)!;
const typed = (text = SENTENCE) => makeText(testDocument(), text, 250);
const near = (values: object) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, expect.closeTo(value, 6)]));
const centre = ({ x, y, width, height }: Rect) => ({ x: x + width / 2, y: y + height / 2 });
/**
 * Divides the height of the lines by that of a single 'A' in the same font and size, so counts can
 * be compared across fonts. Rounding absorbs the fractions of scaled heights.
 */
const lines = async (record: TextDraggable) =>
  Math.round(textBox(record).height / (await measureText('A', record.font, 999)).height);

test('a bubble leaves its margins around the text, and gives the same box back', () => {
  const box = { x: 0, y: 0, width: 100, height: 40 };
  expect(frameAround(box, { id: 'RoundedRect' })).toEqual(near({ x: -10, y: -4, width: 120, height: 48 }));
  // The margins are uneven: 20.32 above the text, but 96 - 40 - 20.32 = 35.68 below. So the middle
  // of a frame isn't the middle of its lines, and later tests compare `textBox` instead.
  expect(frameAround(box, { id: 'ComicBubble' })).toEqual(
    near({ x: -30, y: -20.32, width: 160, height: 96 }),
  );
  for (const shape of SkiaBackgrounds)
    expect(contentFrame(frameAround(box, shape), shape)).toEqual(near(box));
});

test('a new text stands in the middle, in its own copy of the current font and the colour of the newest', async () => {
  const document = testDocument();
  const first = await makeText(document, 'Goal', 250);
  expect(first.record.frame).toEqual(centerRect(document.paneSize, first.record.frame));
  // The frame shrinks to the measured lines and doesn't take the whole available 250.
  expect(first.record.frame.width).toBeLessThan(100);
  // Changes the shared current font after the first text was made. The first must stay centred,
  // because `makeText` clones the font.
  document.fonts.current.setAlignment('right');
  first.update({ fill: red });
  const second = await makeText(document, 'Goal', 250);
  expect([first, second].map(({ record }) => record.font.alignment)).toEqual(['center', 'right']);
  expect(second.record.fill).toEqual(red);
  // Neither a gradient nor a colour with alpha 00 can be taken over, so `makeText` falls back to
  // its `ink`, here white.
  for (const fill of [createGradientBackground('red', 'blue', 0), createSolidColorBackground('#fc8d3200')]) {
    document.items('text').at(-1)!.update({ fill });
    expect((await makeText(document, 'Goal', 250, 'white')).record.fill).toMatchObject({ color: 'white' });
  }
});

describe('an edit', () => {
  test('never moves the middle of the lines, whatever is behind them', async () => {
    const layer = await typed();
    // Taken once, before the first edit, so that small shifts would add up over the edits and
    // show. There is no background yet, so this is also the middle of the lines.
    const middle = near(centre(layer.record.frame));
    // Functions, not promises: each edit must start only after the one before it was checked, on
    // the state it left.
    const edits: (() => Promise<void> | void)[] = [
      ...SkiaBackgrounds.flatMap((shape) => [
        () => changeTextBackground(layer, { shape }),
        () => changeText(layer, `${SENTENCE}!`, 250),
      ]),
      () => changeWidth(layer, 200),
      ...SkiaTextStyles.map((style) => () => changeStyle(layer, style)),
    ];
    for (const edit of edits) {
      await edit();
      expect(centre(textBox(layer.record))).toEqual(middle);
    }
  });

  test('of a text in a large bubble keeps the width of its lines, and the bar changes it', async () => {
    const layer = await typed();
    changeTextBackground(layer, { shape: { id: 'ComicCloud' } });
    const { frame } = layer.record;
    // The frame in this bubble can be wider than 250. `changeText` then uses the frame's own
    // width, so the lines keep their room and the same text gives the same frame.
    await changeText(layer, SENTENCE, 250);
    expect(layer.record.frame).toEqual(near(frame));
    const before = await lines(layer.record);
    // The margins stay, so all of the extra 200 goes to the lines.
    await changeWidth(layer, frame.width + 200);
    expect(await lines(layer.record)).toBeLessThan(before);
  });

  test('of the style keeps the lines, the size and the typed case, and removes what the style lacks', async () => {
    const layer = await typed();
    const { paneSize } = testDocument();
    // Leaves the font at size 14, so a style that brought its own 28 along would fail below.
    layer.update(resizePanelForItem(layer.record, paneSize, { width: 200, height: 300 }));
    const before = await lines(layer.record);
    // 'boom' brings a background that 'clear' lacks, and 'clear' a highlight that 'tots' lacks, so
    // each step has something to remove.
    await changeStyle(layer, preset('boom'));
    await changeStyle(layer, preset('clear'));
    expect(layer.record).toMatchObject({
      text: SENTENCE,
      background: undefined,
      highlight: { color: '#78c25e' },
      font: { size: 14, textCase: 'upper' },
    });
    expect(await lines(layer.record)).toBe(before);
    await changeStyle(layer, preset('tots'));
    expect(layer.record.highlight).toBeUndefined();
  });

  test('whose font loads late or not at all does not replace a later one', async () => {
    const layer = await typed();
    const load = FontItem.prototype.getSkiaFont;
    // A normal function, because the mock needs the `FontItem` it is called on as `this`.
    vi.spyOn(FontItem.prototype, 'getSkiaFont').mockImplementation(async function (this: FontItem, text) {
      if (this.entry.family === 'Anton') throw new Error('offline');
      // Without the queue in `layOutAgain`, this delay would let Lobster finish after Bangers and
      // replace it.
      if (this.entry.family === 'Lobster') await new Promise((resolve) => setTimeout(resolve, 30));
      return load.call(this, text);
    });
    // Starts the three edits without waiting in between, and collects the rejection of Anton
    // instead of throwing.
    const ends = await Promise.allSettled(
      (['Lobster', 'Bangers', 'Anton'] as const).map((family) =>
        changeFont(layer, makeFontItem(family, 28, 'center', null)),
      ),
    );
    expect(ends.map(({ status }) => status)).toEqual(['fulfilled', 'fulfilled', 'rejected']);
    expect(layer.record.font.entry.family).toBe('Bangers');
  });
});

test(
  'in every font and bubble, and on any panel, a text laid out in its own frame fills just that frame',
  { timeout: 30_000 },
  async () => {
    const { paneSize } = testDocument();
    // The shapes take turns over the fonts, so each font is tested with one shape, not with all of
    // them.
    for (const [index, entry] of allFonts.entries()) {
      // Mixes a typed line break, a very long word, an emoji and Cyrillic letters, which not every
      // font has to contain.
      const layer = await typed(`${SENTENCE}\nUnvergleichlichkeiten ⚽ Гол`);
      await changeFont(layer, new FontItem(entry));
      changeTextBackground(layer, { shape: SkiaBackgrounds[index % SkiaBackgrounds.length] });
      // Scaling leaves tiny errors in a width. `layoutWidth` subtracts 0.01 before rounding up, so
      // 100.000001 units still give 100 and not 101, which could wrap the lines differently.
      for (const factor of [1, 0.31, 0.9, 1.0733, 5.7]) {
        const panel = { width: paneSize.width * factor, height: paneSize.height * factor };
        const record = resizePanelForItem(layer.record, paneSize, panel) as TextDraggable;
        const { width, height } = textBox(record);
        expect(await measureText(record.text, record.font, width)).toEqual(near({ width, height }));
      }
    }
  },
);
