import sharp from 'sharp';
import { expect, test, vi } from 'vitest';

import { systemCodec } from '../../../platform/drawing/systemCodec';
import { files } from '../../../platform/files/files';
import { FITTED } from '../placement';
import { isCutOut, placeOnCard } from './cutOutPerson';
import { canHaveDynamicImage, dynamicImageSize, needsDynamicImageEditor } from './faceRules';
import { drawFace, drawOnPlace } from './FaceScene';

test.each([
  ['18', 512, false, false, [485, 567]],
  ['18', 485, false, false, [512, 512]],
  ['19', 485, true, true, [512, 512]],
  ['23', 512, true, false, [485, 567]],
  ['KOVIRA24', 512, true, false, [644, 900]],
])('season %s with a face of %d x 512', (season, imageWidth, canSwitch, masked, [width, height]) => {
  const player = { season, imageWidth, imageHeight: 512 };
  expect(canHaveDynamicImage(player)).toBe(canSwitch);
  expect(needsDynamicImageEditor(player)).toBe(masked);
  expect(dynamicImageSize(player)).toEqual({ width, height });
});

test.each([
  [false, [255, 0, 0, 255]],
  [true, [100, 89, 69, 255]],
])('a wide photo is fitted whole into a square face (sepia: %s)', async (sepia, color) => {
  const photo = sharp({ create: { width: 40, height: 20, channels: 3, background: 'red' } });
  const path = await files.write(await photo.png().toBuffer(), 'png');
  const player = { season: '25', playerVersion: { season: '25', image: 'gold', generation: 'EAFC' } };
  const face = await drawFace({ player, path, sepia }, FITTED);
  expect(face).toMatchObject({ width: 671, height: 671 });

  const pixels = await sharp(await files.read(face.path))
    .ensureAlpha()
    .raw()
    .toBuffer();
  const at = (x: number, y: number) => [...pixels.subarray(4 * (y * 671 + x)).subarray(0, 4)];
  expect([at(2, 335), at(335, 160)]).toEqual([color, [0, 0, 0, 0]]);
});

// Node has no canvas for large pictures.
vi.spyOn(systemCodec, 'encode').mockResolvedValue(undefined);

/** Head, neck and shoulders, standing on the lower edge. */
async function personOf(size: number, background = ''): Promise<string> {
  const [x, y] = [250, 900 - 330 * size];
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="644" height="900">${background}
    <g transform="translate(${x} ${y}) scale(${size})"><ellipse rx="70" ry="95"/><rect x="-35" width="70" height="130"/>
    <rect x="-160" y="120" width="320" height="400" rx="60"/></g></svg>`;
  return files.write(await sharp(Buffer.from(svg)).png().toBuffer(), 'png');
}

test.each([2.2, 1.5, 0.7])(
  'a person cut out of a photo is placed like a player, at %d times the size',
  async (size) => {
    const placed = await sharp(await files.read(await drawOnPlace(await personOf(size), 'EAFC')))
      .extractChannel('alpha')
      .raw()
      .toBuffer();
    const isThere = (x: number, y: number) => placed[644 * y + x] === 255;
    const [aboveHead, head, besideHead, shoulder] = [
      isThere(367, 110),
      isThere(367, 240),
      isThere(180, 240),
      isThere(250, 470),
    ];
    expect({ aboveHead, head, besideHead, shoulder }).toEqual({
      aboveHead: false,
      head: true,
      besideHead: false,
      shoulder: true,
    });
  },
);

test.each([
  ['a photo', '<rect width="644" height="900"/>', false],
  ['a badge', '<path d="M0 0H644V700L322 900L0 700"/>', true],
  ['a person', '', true],
])('a picture with a transparent background counts as cut out: %s', async (_, background, expected) => {
  expect(await isCutOut(await personOf(1.5, background))).toBe(expected);
});

test.each([
  ['small and low', { x: 0.1, head: 0.3, neck: 0.4, picture: 1 }, [-0.17, -0.33, 1.67]],
  ['near', { x: 0.1, head: 0.7, neck: 0.1, picture: 1 }, [0, 0, 1]],
  ['in an upright photo', { x: 0, head: 0.5, neck: 0.1, picture: 1.4 }, [0, 0, 1.4]],
])('a square face never shows where the photo cuts a person off: %s', (_, person, place) => {
  const { x, y, scale } = placeOnCard(person, { width: 512, height: 512 }, 'EAFC');
  expect([x, y, scale]).toEqual(place.map((value) => expect.closeTo(value)));
});
