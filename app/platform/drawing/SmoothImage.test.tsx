import { Rect } from '@shopify/react-native-skia';
import { expect, test } from 'vitest';

import { drawToImage } from './drawStill';
import { SmoothImage } from './SmoothImage';

test('thin lines turn grey at an eighth of their size, and do not vanish', async () => {
  const lines = Array.from({ length: 8 }, (_, line) => (
    <Rect key={line} x={8 * line} y={0} width={2} height={64} color="white" />
  ));
  const image = await drawToImage(lines, { width: 64, height: 64, background: 'black' });
  const rect = { x: 0, y: 0, width: 8, height: 8 };
  const small = await drawToImage(<SmoothImage image={image} rect={rect} />, rect);
  expect(small.readPixels()![4 * (4 * 8 + 4)]).toBeCloseTo(255 / 4, -1);
});
