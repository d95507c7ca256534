/*
 * Draws the shape behind a text, with its fill and an optional border, inside a given frame. A
 * rounded rectangle is drawn directly at the frame's size, so its corners keep their radius. Other
 * shapes come as square artwork that is stretched to the frame.
 */
import { FitBox, Group, Path, RoundedRect } from '@shopify/react-native-skia';

import { SkiaFill } from '../../canvas/drawing/SkiaFill';
import type { Rect } from '../../model/geometry';
import type { TextBackground } from '../../model/layers';
import { bubbleArt } from './bubbleArt';

const CORNER_RADIUS = 7;

export function CanvasTextBackground({ background, frame }: { background: TextBackground; frame: Rect }) {
  const { shape, fill, border } = background;
  const color = border?.color ?? 'black';
  const stroke = { color, style: 'stroke', strokeJoin: 'round' } as const;

  if (shape.id === 'RoundedRect') {
    return (
      <>
        <RoundedRect {...frame} r={CORNER_RADIUS}>
          <SkiaFill fill={fill} rect={frame} />
        </RoundedRect>
        {!!border?.width && (
          <RoundedRect {...frame} r={CORNER_RADIUS} {...stroke} strokeWidth={border.width} />
        )}
      </>
    );
  }

  // The defaults apply only where the artwork leaves a value undefined, so its own line width wins
  // over the border's.
  const { side, outline, ink, line = border?.width, flip = shape.flip } = bubbleArt[shape.id];
  const box = { x: 0, y: 0, width: side, height: side };
  // A flipped shape maps x to `side - x`: with a side of 100, a point at 10 lands at 90, still
  // inside the box.
  return (
    <FitBox fit="fill" src={box} dst={frame}>
      <Group transform={flip ? [{ scaleX: -1 }, { translateX: -side }] : []}>
        <Path path={outline}>
          <SkiaFill fill={fill} rect={box} />
        </Path>
        {!!line && <Path path={outline} {...stroke} strokeWidth={line} />}
        {!!ink && <Path path={ink} color={color} />}
      </Group>
    </FitBox>
  );
}
