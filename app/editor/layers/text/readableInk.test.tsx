/*
 * Checks the choice of ink on real pictures, which are drawn to a file and read back.
 */
import { Fill, Rect } from '@shopify/react-native-skia';
import { expect, test } from 'vitest';

import { drawToFile } from '../../../platform/drawing/drawStill';
import { readableInk } from './readableInk';

test.each([
  ['#102040', 'white'],
  ['#3596F0', 'black'],
  ['#4CFF0B', 'black'],
  ['transparent', 'black'],
])('a new text on %s is %s, whatever the colour around it or in its very middle', async (color, ink) => {
  // This colour alone would give the opposite ink. The small square covers only 400 of the 30,000
  // pixels in the middle, so it must not tip the mean.
  const other = ink === 'white' ? 'white' : 'black';
  const scene = (
    <>
      <Fill color={other} />
      <Rect x={100} y={75} width={200} height={150} color={color} blendMode="src" />
      <Rect x={190} y={140} width={20} height={20} color={other} />
    </>
  );
  const { path } = await drawToFile(scene, { width: 400, height: 300 });
  expect(await readableInk(path)).toBe(ink);
});
