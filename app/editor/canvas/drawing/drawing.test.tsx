import { Fill, Group, Rect } from '@shopify/react-native-skia';
import { makeMutable } from 'react-native-reanimated';
import sharp from 'sharp';
import { expect, test } from 'vitest';

import { RemoteImage } from '../../../core/media/RemoteImage';
import { drawToFile, drawToImage } from '../../../platform/drawing/drawStill';
import { loadPixelReader } from '../../../platform/drawing/pixelReader';
import { files } from '../../../platform/files/files';
import { CanvasImage } from '../../layers/image/CanvasImage';
import { CanvasShape } from '../../layers/shape/CanvasShape';
import { CanvasText } from '../../layers/text/CanvasText';
import { createLocalImageBackground } from '../../model/backgrounds';
import type { NewLayer } from '../../model/ContentCreatorStore';
import type { Border, LayerKind, Shadow } from '../../model/layers';
import { shapes } from '../../model/shape/shapes';
import { testDocument, testLayers } from '../../model/testLayers';
import { makeText } from '../../model/text/texts';
import { noLayer } from '../gestures/sharedValues';
import { panelGradientEnds } from '../panelGradient';
import { DrawnLayer } from './DrawnLayer';
import { drawnRuns } from './drawnRuns';
import { gradientVectors } from './gradientVectors';
import { drawnBounds } from './layerLook';
import { mergeSprites } from './mergeSprites';

test.each([
  [0, [10, 70, 210, 70], [0, 0.5, 1, 0.5]],
  [45, [10, 20, 210, 120], [0.15, 0.85, 0.85, 0.15]],
  [90, [110, 20, 110, 120], [0.5, 1, 0.5, 0]],
])('at %d degrees a fill turns one way and the panel the other', (direction, fill, panel) => {
  const [start, end] = gradientVectors({ x: 10, y: 20, width: 200, height: 100 }, direction);
  expect([start.x, start.y, end.x, end.y].map(Math.round)).toEqual(fill);
  expect(Object.values(panelGradientEnds(direction))).toEqual(panel);
});

test('the layers in front of a view are drawn on another canvas', () => {
  const { shape, text, lightPlayer, squad, editablePlayer } = testLayers;
  const badges = { ...editablePlayer, player: { ...editablePlayer.player, playstylePlusList: ['rapid'] } };
  const runs = (...kinds: NewLayer<LayerKind>[]) => {
    const document = testDocument();
    kinds.forEach((layer) => document.add(layer));
    return drawnRuns(document.allDraggables).map((run) => run.map(({ record }) => record.id).join());
  };
  expect(runs(lightPlayer, squad)).toEqual([]);
  expect(runs(shape, text, lightPlayer, squad, shape, badges, text)).toEqual(['0,1', '4,5', '6']);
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
  '%s is drawn, and stays within its bounds with any border and shadow',
  async (type) => {
    const document = testDocument();
    const shape = document.add({
      ...testLayers.shape,
      type: type === 'picture' ? 'rect' : type,
      border,
      shadow,
    }).record;
    let [scene, bounds] = [<CanvasShape key="shape" record={shape} />, drawnBounds(shape)];
    if (type === 'picture') {
      const { path } = await drawToFile(<CanvasShape record={shape} />, { width: 120, height: 180 });
      const picture = document.add({
        ...testLayers.image,
        source: new RemoteImage(path),
        border,
        shadow,
      }).record;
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

test('a text in a stretched bubble stays within its bounds', async () => {
  const background = { shape: { id: 'ChatBox' as const }, fill: testLayers.shape.fill, border };
  const frame = { x: -150, y: 60, width: 300, height: 200 };
  const text = testDocument().add({ ...testLayers.text, frame, background, border, shadow }).record;
  const [ink, bounds] = [await inked(<CanvasText record={text} />), drawnBounds(text)];
  expect(ink.width).toBeGreaterThan(frame.width);
  expect(Math.min(ink.x - bounds.x, ink.y - bounds.y)).toBeGreaterThanOrEqual(0);
  expect(
    Math.max(ink.right - bounds.x - bounds.width, ink.bottom - bounds.y - bounds.height),
  ).toBeLessThanOrEqual(0);
});

test('a photo behind words is laid out once, up to its rim', async () => {
  const halves = (
    <>
      <Fill color="blue" />
      <Rect width={50} height={100} color="red" />
    </>
  );
  const { path } = await drawToFile(halves, { width: 100, height: 100 });
  const layer = await makeText(testDocument(), 'OOOOO', 300);
  layer.update({ highlight: createLocalImageBackground(path) });
  const { x, y, width, height } = layer.record.frame;
  const picture = await drawToFile(<CanvasText record={layer.record} />, { width: 400, height: 600 });
  const { colorAt } = await loadPixelReader(picture.path);
  expect([x - 1, x + width].map((rim) => colorAt(rim, y + height / 2))).toEqual(['#FF0000', '#0000FF']);
});

test('a merged sprite lies where the drawing does, however the layer is turned, mirrored and faded', async () => {
  const panel = { width: 200, height: 240 };
  const trans = { x: 30, y: -10, scale: 0.8, rotation: 0.7, scaleX: -1, scaleY: 1.3, dragging: false };
  const layer = testDocument().add({ ...testLayers.shape, type: 'triangle', trans, opacity: 0.5 });
  const { x, y, ...size } = drawnBounds(layer.record);
  const image = await drawToImage(
    <Group transform={[{ translateX: -x }, { translateY: -y }]}>
      <CanvasShape record={layer.record} />
    </Group>,
    { ...size, scale: 2 },
  );
  const drawing = <DrawnLayer layer={layer} sharedValues={{ activeTransform: makeMutable(noLayer) }} />;
  const [merged, drawn] = await Promise.all(
    [mergeSprites([{ record: layer.record, image }], panel), await drawToImage(drawing, panel)].map(
      (picture) => sharp(picture.encodeToBytes()).extractChannel('alpha').raw().toBuffer(),
    ),
  );
  expect(drawn!.filter((alpha) => alpha > 100).length).toBeGreaterThan(4000);
  expect(drawn!.filter((alpha, at) => Math.abs(alpha - merged![at]!) > 60).length).toBeLessThan(20);
});
