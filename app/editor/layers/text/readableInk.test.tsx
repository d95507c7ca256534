import { Fill, Rect } from '@shopify/react-native-skia';
import { expect, test } from 'vitest';

import { drawToFile } from '../../../platform/drawing/drawStill';
import { readableInk } from './readableInk';

test.each([
  ['#102040', 'white'],
  ['#EE0C1D', 'white'],
  ['#4CFF0B', 'black'],
  ['transparent', 'black'],
])('a new text over %s is %s, whatever the picture has around its middle', async (color, ink) => {
  const rim = ink === 'white' ? 'white' : 'black';
  const scene = (
    <>
      <Fill color={rim} />
      <Rect x={100} y={75} width={200} height={150} color={color} blendMode="src" />
    </>
  );
  const { path } = await drawToFile(scene, { width: 400, height: 300 });
  expect(await readableInk(path)).toBe(ink);
});
