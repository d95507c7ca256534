import sharp from 'sharp';
import { expect, test } from 'vitest';

import { files } from '../../../platform/files/files';
import { FITTED } from '../placement';
import { canHaveDynamicImage, dynamicImageSize, needsDynamicImageEditor } from './faceRules';
import { drawFace } from './FaceScene';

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
