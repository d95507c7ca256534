import { Image, Rect, Skia } from '@shopify/react-native-skia';
import sharp from 'sharp';
import { expect, test, vi } from 'vitest';

import { files } from '../files/files';
import { LruCache } from '../LruCache';
import { drawToFile, drawToImage } from './drawStill';
import { jpegOnWhite } from './jpegOnWhite';
import { useLoadedImage } from './loadImage';
import { loadTypeface } from './loadTypeface';
import { loadPixelReader } from './pixelReader';
import { isClear, takePixels } from './takePixels';

const font = '/node_modules/@expo-google-fonts/oswald/600SemiBold/Oswald_600SemiBold.ttf';

const Photo = ({ uri }: { uri: string }) => (
  <Image image={useLoadedImage(uri)} x={0} y={0} width={1} height={1} />
);

test('a still drawing waits for the pictures of its scene, and its background stays transparent', async () => {
  const red = await drawToFile(<Rect x={0} y={0} width={4} height={4} color="red" />, {
    width: 4,
    height: 4,
  });
  const file = await drawToFile(<Photo uri={red.path} />, { width: 2, height: 1, scale: 2 });
  expect(file).toMatchObject({ width: 4, height: 2, mime: 'image/png' });
  const pixels = await sharp(await files.read(file.path))
    .raw()
    .toBuffer();
  expect(pixels.toString('hex', 0, 16)).toBe('ff0000ffff0000ff0000000000000000');
});

test('a picture with one faint pixel is not transparent', async () => {
  const imageOf = (width: number) =>
    drawToImage(<Rect x={3} y={3} width={width} height={1} color="#00000010" />, { width: 4, height: 4 });
  expect([isClear(await imageOf(0)), isClear(await imageOf(1))]).toEqual([true, false]);
});

test('a transparent picture is white in the JPEG that replaces it', async () => {
  const { path: clear } = await drawToFile(null, { width: 8, height: 8 });
  const { path } = await jpegOnWhite(clear, 0.8);
  const { dominant } = await sharp(await files.read(path)).stats();
  expect(Object.values(dominant).every((channel) => channel > 240)).toBe(true);
  expect(await files.exists(clear)).toBe(false);
});

test('a still drawing fails when a picture is gone', async () => {
  await expect(drawToFile(<Photo uri="file:///gone.png" />, { width: 1, height: 1 })).rejects.toThrow(
    'No such file',
  );
});

test('a still drawing fails when its scene throws', async () => {
  function Broken(): never {
    throw new Error('Broken scene');
  }
  await expect(drawToFile(<Broken />, { width: 1, height: 1 })).rejects.toThrow('could not be drawn');
});

test('an imported font measures a paragraph, and another file is no font', async () => {
  const fonts = Skia.TypefaceFontProvider.Make();
  fonts.registerFont(await loadTypeface(font), 'Oswald');
  const paragraph = Skia.ParagraphBuilder.Make({}, fonts)
    .pushStyle({ fontFamilies: ['Oswald'], fontSize: 20 })
    .addText('Team of the Week')
    .build();
  paragraph.layout(100);
  expect(paragraph.getLineMetrics()).toHaveLength(2);
  await expect(loadTypeface(await files.write(new Uint8Array(9), 'ttf'))).rejects.toThrow('no font');
});

test('a pixel reads as its colour, and as an empty string where it is transparent', async () => {
  const dot = <Rect x={0} y={1} width={1} height={1} color="#0a6fe0" />;
  const { colorAt } = await loadPixelReader((await drawToFile(dot, { width: 2, height: 2 })).path);
  expect([colorAt(0.4, 0.6), colorAt(1, 1), colorAt(2, 0), colorAt(0, -1)]).toEqual(['#0A6FE0', '', '', '']);
});

test('the LRU cache drops the least recently used item first', async () => {
  const cache = new LruCache<string>(2, () => 1);
  const load = vi.fn(async (key: string) => key);
  for (const key of 'abacab') await cache.get(key, () => load(key));
  expect(load.mock.calls.join('')).toBe('abcb');
});

test('a large picture is drawn in strips that leave no seam', async () => {
  const glass = <Rect x={0} y={0} width={700} height={701} color="#ff000080" />;
  const { pixels } = takePixels(await drawToImage(glass, { width: 700, height: 701, scale: 1.3 }));
  expect(new Set(new Uint32Array(pixels.buffer)).size).toBe(1);
});
