import { Group } from '@shopify/react-native-skia';
import sharp from 'sharp';
import { expect, test } from 'vitest';

import { RemoteImage } from '../../../core/images';
import { drawToFile } from '../../../platform/drawing/drawStill';
import { files } from '../../../platform/files/files';
import { CanvasImage } from '../../layers/image/CanvasImage';
import { CanvasShape } from '../../layers/shape/CanvasShape';
import type { Border, Shadow } from '../../model/layers';
import { shapes } from '../../model/shape/shapes';
import { testDocument, testLayers } from '../../model/testLayers';
import { panelGradientEnds } from '../panelGradient';
import { gradientVectors } from './gradientVectors';
import { drawnBounds } from './layerLook';

test.each([
  [0, [10, 70, 210, 70], [0, 0.5, 1, 0.5]],
  [45, [10, 20, 210, 120], [0.15, 0.85, 0.85, 0.15]],
  [90, [110, 20, 110, 120], [0.5, 1, 0.5, 0]],
])('at %d degrees a fill turns one way and the panel the other', (direction, fill, panel) => {
  const [start, end] = gradientVectors({ x: 10, y: 20, width: 200, height: 100 }, direction);
  expect([start.x, start.y, end.x, end.y].map(Math.round)).toEqual(fill);
  expect(Object.values(panelGradientEnds(direction))).toEqual(panel);
});

const ROOM = 700;
const border: Border = { color: 'white', width: 20 };
const shadow: Shadow = { color: 'red', offsetX: -100, offsetY: 60, opacity: 100, blur: 10 };

async function inked(scene: React.ReactNode) {
  const shifted = <Group transform={[{ translateX: ROOM / 2 }, { translateY: ROOM / 4 }]}>{scene}</Group>;
  const { path } = await drawToFile(shifted, { width: ROOM, height: ROOM });
  const { info } = await sharp(await files.read(path))
    .trim({ threshold: 2 })
    .toBuffer({ resolveWithObject: true });
  const [x, y] = [-info.trimOffsetLeft! - ROOM / 2, -info.trimOffsetTop! - ROOM / 4];
  return { x, y, right: x + info.width, bottom: y + info.height, width: info.width };
}

test.each([...shapes.map(({ type }) => type), 'picture'])(
  '%s is drawn, and within its bounds however it is dressed',
  async (type) => {
    const document = testDocument();
    const shape = document.add({
      ...testLayers.shape,
      type: type === 'picture' ? 'rect' : type,
      border,
      shadow,
    }).store;
    let [scene, bounds] = [<CanvasShape key="shape" record={shape} />, drawnBounds(shape)];
    if (type === 'picture') {
      const { path } = await drawToFile(<CanvasShape record={shape} />, { width: 120, height: 180 });
      const picture = document.add({
        ...testLayers.image,
        source: new RemoteImage(path),
        border,
        shadow,
      }).store;
      [scene, bounds] = [<CanvasImage key="picture" record={picture} />, drawnBounds(picture)];
    }
    const ink = await inked(scene);
    expect(ink.width).toBeGreaterThan(shape.frame.width);
    expect(Math.min(ink.x - bounds.x, ink.y - bounds.y)).toBeGreaterThanOrEqual(0);
    expect(
      Math.max(ink.right - bounds.x - bounds.width, ink.bottom - bounds.y - bounds.height),
    ).toBeLessThanOrEqual(0);
  },
);
