/*
 * Runs real filters on small generated PNG files and compares the resulting pixels, so that
 * drawing and file writing are tested together. `picture` makes a source, `filtered` draws one
 * catalogue filter over it, and `at` and `near` read and compare a pixel. The first group of tests
 * covers the catalogue's filters and sliders, the second the state that a `FilterSession` keeps
 * between choices, layers and results. Both share the two pictures made in `beforeAll`.
 */
import sharp from 'sharp';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';

import { flashBar } from '../../core/errors/flashBar';
import { appInfo } from '../../platform/device/appInfo';
import { files } from '../../platform/files/files';
import type { CardDesign } from './catalogue/dynamicPlayer';
import { makeFilterGroups } from './catalogue/filterGroups';
import { type FilterConfiguration, NoneFilter, sliderOf } from './catalogue/PictureFilter';
import { writeFiltered } from './FilteredPicture';
import { FilterSession } from './FilterSession';

// Some tests draw the whole catalogue, which is 71 filters on iOS, so they need far more than the
// default time.
vi.setConfig({ testTimeout: 60_000 });

const SIDE = 40;
const flashed = vi.spyOn(flashBar, 'show').mockImplementation(() => {});

/**
 * Writes a PNG that is always `SIDE` wide, since `at` relies on that width. `pixelAt` returns red,
 * green, blue and alpha.
 */
async function picture(pixelAt: (x: number, y: number) => number[], height = SIDE): Promise<string> {
  // Turns a running index into coordinates, row by row: index 85 is x 5, y 2.
  const pixels = Array.from({ length: SIDE * height }, (_, at) => pixelAt(at % SIDE, Math.floor(at / SIDE)));
  const raw = { width: SIDE, height, channels: 4 } as const;
  return files.write(await sharp(Uint8Array.from(pixels.flat()), { raw }).png().toBuffer(), 'png');
}

/**
 * Adds an alpha channel where the file has none, because `at` counts four bytes per pixel.
 */
const pixelsOf = async (uri: string | undefined) =>
  sharp(await files.read(uri!))
    .ensureAlpha()
    .raw()
    .toBuffer();
/**
 * The pixel at 20, 20 starts at byte 4 * (20 * 40 + 20) = 3280.
 */
const at = (pixels: Buffer, x: number, y: number) => [...pixels.subarray(4 * (y * SIDE + x)).subarray(0, 4)];
/**
 * The precision -1.1 allows a difference below 10^1.1 / 2, about 6.3 per channel, which leaves
 * room for rounding in drawing and encoding.
 */
const near = (color: number[]) => color.map((part) => expect.closeTo(part, -1.1));

/**
 * Without a design the catalogue is built with its defaults. A misspelt name gives undefined
 * despite the `!`, and the test then fails where the filter is used.
 */
const named = (name: string, design?: CardDesign) =>
  makeFilterGroups(design)
    .flatMap(({ filters }) => filters)
    .find((filter) => filter.name === name)!;

const filtered = async (
  source: string,
  name: string,
  configuration: FilterConfiguration = {},
  design?: CardDesign,
) => pixelsOf(await writeFiltered(source, named(name, design).steps(configuration)));

let photo: string;
let orange: string;

beforeAll(async () => {
  // Ramps of red and green, under a chequer of blue that gives it edges.
  photo = await picture((x, y) => [x * 6, y * 6, ((x >> 3) + (y >> 3)) % 2 ? 220 : 30, 255]);
  orange = await picture(() => [200, 100, 40, 255]);
});

// One test switches to Android and several share the spy. Clearing removes the recorded calls but
// keeps the empty implementation.
beforeEach(() => {
  appInfo.system = 'ios';
  flashed.mockClear();
});

describe('the catalogue', () => {
  test('only iOS lists the last two blurs', () => {
    const lengths = () => makeFilterGroups().map(({ filters }) => filters.length);
    expect(lengths()).toEqual([11, 24, 7, 29]);
    appInfo.system = 'android';
    expect(lengths()).toEqual([11, 24, 5, 29]);
  });

  test('no two filters of a group look alike', async () => {
    const alike: string[] = [];
    for (const { filters } of makeFilterGroups()) {
      const drawn = new Map<string, Buffer>();
      for (const { name } of filters) {
        const pixels = await filtered(photo, name);
        for (const [other, theirs] of drawn) {
          // Sums the differences over all channels of all pixels. Two filters count as alike if
          // that is below 10 per pixel, or 16000 for the 40 by 40 picture.
          const apart = pixels.reduce((sum, part, index) => sum + Math.abs(part - theirs[index]!), 0);
          if (apart / SIDE ** 2 < 10) alike.push(`${other} and ${name}`);
        }
        drawn.set(name, pixels);
      }
    }
    expect(alike).toEqual([]);
  });

  test('a cut-out keeps its outline, also where that is soft', async () => {
    // Columns 0 to 9 are transparent, 10 to 13 half transparent, and the rest opaque.
    const alphaAt = (x: number) => (x < 10 ? 0 : x < 14 ? 128 : 255);
    const cutOut = await picture((x) => [200, 100, 40, alphaAt(x)]);
    for (const { name } of makeFilterGroups().flatMap(({ filters }) => filters)) {
      const pixels = await filtered(cutOut, name);
      // One sample from each zone. 9 and 14 lie right beside the soft edge, where a filter that
      // spreads alpha would show first.
      const alphas = [9, 12, 14].map((x) => at(pixels, x, 12)[3]);
      expect(alphas, name).toEqual(near([0, 128, 255]));
    }
    // The transparent background adds no dark rim.
    for (const name of ['GBlur', 'Box Blur', 'Disc Blur']) {
      // Column 14 is the first opaque one, so a blur reaches into the transparent area from here.
      // Mixing that in as black would pull red well below the source's 200.
      const [red] = at(await filtered(cutOut, name), 14, 12);
      expect(red, name).toBeGreaterThan(190);
    }
  });

  // Each row starts from 200, 100, 40. Invert gives 255 - 200 = 55 for red, ToBGR swaps red and
  // blue, and Brightness at 0.5 halves each channel. Saturate at 14 changes nothing, while its
  // default gives grey. The last Dim row ends in full red although its color has an alpha of its
  // own.
  test.each<[string, FilterConfiguration, number[]]>([
    ['Invert', {}, [55, 155, 215]],
    ['ToBGR', {}, [40, 100, 200]],
    ['HueRotate', { amount: 120 }, [40, 200, 100]],
    ['Saturate', {}, [117, 117, 117]],
    ['Saturate', { amount: 14 }, [200, 100, 40]],
    ['Saturate', { amount: 15 }, [255, 83, 0]],
    ['Threshold', {}, [0, 0, 0]],
    ['Threshold', { amount: 9 }, [255, 255, 255]],
    ['Brightness', { amount: 0.5 }, [100, 50, 20]],
    ['Dim', {}, [110, 55, 22]],
    ['Dim', { amount: 100, color: '#ff000080' }, [255, 0, 0]],
    ['Emboss', {}, [200, 100, 40]],
    ['GBlur', { amount: 0 }, [200, 100, 40]],
  ])('%s with %j turns orange into %j', async (name, configuration, color) => {
    expect(at(await filtered(orange, name, configuration), 20, 20)).toEqual(near([...color, 255]));
  });

  test('"Dynamic Player" keeps the face, glows on the chest and is transparent behind the stats', async () => {
    // The bar's color is blue, so the glow shows as a rise of the blue channel from the source's
    // 40.
    const design = { name: 'totw', barColor: '#0000ff80', generation: 'FUT' };
    const tall = await picture(() => [200, 100, 40, 255], 56);
    const pixels = await filtered(tall, 'Dynamic Player', {}, design);
    expect(at(pixels, 20, 8)).toEqual([200, 100, 40, 255]);
    expect(at(pixels, 20, 29)[2]).toBeGreaterThan(190);
    expect(at(pixels, 20, 42)[3]).toBe(0);

    const icon = await filtered(orange, 'Dynamic Player', {}, { ...design, name: 'icon' });
    expect(at(icon, 20, 6)).toEqual(near([134, 119, 101, 255]));
  });

  test.each(['FUT', 'EAFC'])(
    '"Dynamic Player" keeps the shoulders of a portrait on a %s card',
    async (generation) => {
      const design = { name: 'totw', barColor: '#0000ff80', generation };
      // A crop can miss the square by a pixel.
      const portrait = await picture(() => [200, 100, 40, 255], SIDE + 1);
      const pixels = await filtered(portrait, 'Dynamic Player', {}, design);
      const alphaAt = (x: number, y: number) => at(pixels, x, y)[3];
      // The top, both sides and the middle must stay opaque. Row 40, the last one, must have
      // faded.
      expect([alphaAt(20, 1), alphaAt(1, 20), alphaAt(38, 20), alphaAt(20, 28)]).toEqual(
        near([255, 255, 255, 255]),
      );
      expect(alphaAt(20, 40)).toBeLessThan(60);
    },
  );

  test.each([
    ['GBlur', 13, 100, 23],
    ['Threshold', 50, 33, 7],
    ['Brightness', 5, 7.24, 7.24],
  ])(
    'the slider of %s starts at %d, and its position %d means the amount %d',
    (name, start, position, amount) => {
      // `start` is the slider's first position, while `amountAt` converts a position into the
      // filter's amount. For Brightness the two are equal at 7.24, so a fraction isn't rounded
      // there.
      const slider = sliderOf(named(name).amount!);
      expect([slider.start, slider.amountAt(position)]).toEqual([start, amount]);
    },
  );
});

describe('a filter session', () => {
  const colorOf = async (uri: string | undefined) => at(await pixelsOf(uri), 20, 6).slice(0, 3);

  test('has no result until something is chosen, and then returns the source for "None"', async () => {
    const session = new FilterSession(orange, NoneFilter);
    expect(await session.result()).toBeUndefined();
    session.select(named('Invert'));
    expect(await session.result()).not.toBe(orange);
    session.select(NoneFilter);
    // "None" returns the source's own URI and not a copy, and fetching it leaves nothing pending.
    expect([await session.result(), session.pending]).toEqual([orange, false]);
  });

  test("a player's picture has a result without a tap", async () => {
    const session = new FilterSession(orange, named('Dynamic Player'));
    // The source is opaque everywhere, so a faded bottom row proves that the initial filter was
    // drawn without a call of `select`.
    expect(at(await pixelsOf(await session.result()), 20, 39)[3]).toBeLessThan(60);
    expect(session.pending).toBe(false);
  });

  test('layers stack, and a reset drops them all', async () => {
    const session = new FilterSession(orange, NoneFilter);
    for (const name of ['Invert', 'ToBGR']) {
      session.select(named(name));
      await session.applyLayer();
    }
    // Applying a layer sets the choice back to "None", but the session stays pending because the
    // layers aren't in a returned result yet.
    expect([session.look.filter, session.hasLayers, session.pending]).toEqual([NoneFilter, true, true]);
    // Invert turns orange into 55, 155, 215, and ToBGR then swaps red and blue.
    expect(await colorOf(await session.result())).toEqual([215, 155, 55]);
    session.reset();
    expect([await session.result(), session.hasLayers, session.pending]).toEqual([undefined, false, false]);
  });

  test('a file that is written late for an earlier choice is dropped, and a second tap returns nothing', async () => {
    const session = new FilterSession(orange, named('Brightness'));
    session.configure({ amount: 0 });
    // Neither call is awaited, so `select` runs while the first is still at work. That first call
    // then delivers the Dim picture, not the dark Brightness one it began with.
    const [first, second] = [session.result(), session.result()];
    session.select(named('Dim'));
    expect(await second).toBeUndefined();
    expect(await colorOf(await first)).toEqual(near([110, 55, 22]));
  });

  test('a failure is shown, returns no earlier file, and can be retried', async () => {
    const session = new FilterSession(orange, named('Invert'));
    await session.result();
    session.select(named('ToBGR'));
    // Only the next write fails. Later ones reach the real function again, which lets the last
    // line of the test retry.
    vi.spyOn(files, 'write').mockRejectedValueOnce(new Error('No room'));
    expect([await session.result(), session.busy]).toEqual([undefined, false]);
    expect(flashed.mock.calls.flat()).toMatchObject([{ type: 'danger' }]);
    expect(await colorOf(await session.result())).toEqual([40, 100, 200]);
  });
});
