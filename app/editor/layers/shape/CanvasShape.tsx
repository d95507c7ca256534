import { FitBox, Group, Path } from '@shopify/react-native-skia';

import { CanvasShadow } from '../../canvas/drawing/CanvasShadow';
import { SkiaFill } from '../../canvas/drawing/SkiaFill';
import { type Background, createGradientBackgroundFromColors } from '../../model/backgrounds';
import { sixDigits } from '../../model/colors';
import type { ShapeDraggable } from '../../model/layers';
import { arrowBox, arrows, shapeOutlines } from './shapeOutlines';

interface CanvasShapeProps {
  record: Pick<ShapeDraggable, 'type' | 'frame' | 'fill' | 'border' | 'shadow'>;
}

const stroke = { style: 'stroke', strokeJoin: 'round', strokeCap: 'round' } as const;
const mirrored = [{ scaleX: -1 }, { translateX: -arrowBox.width }];

/** The fill of the bar behind a card's rating, which fades out to both sides. */
const overlayFill = (fill: Background) =>
  fill.type === 'solidColor'
    ? createGradientBackgroundFromColors(
        ['00', 'F0', '40', '00'].map((alpha) => sixDigits(fill.color) + alpha),
        0,
      )
    : fill;

export function CanvasShape({ record }: CanvasShapeProps) {
  return (
    <CanvasShadow shadow={record.shadow} size={record.frame}>
      {arrows.has(record.type) ? <CanvasPath record={record} /> : <Outlined record={record} />}
    </CanvasShadow>
  );
}

function Outlined({ record: { type, frame, fill, border } }: CanvasShapeProps) {
  const path = shapeOutlines.get(type)?.(frame);
  if (!path) return null;
  return (
    <>
      <Path path={path}>
        <SkiaFill fill={type === 'overlay' ? overlayFill(fill) : fill} rect={frame} />
      </Path>
      {!!border?.width && type !== 'line' && (
        <Path path={path} color={border.color} strokeWidth={border.width} {...stroke} />
      )}
    </>
  );
}

/** An arrow. It always has an outline, and the border only sets its colour. */
function CanvasPath({ record: { type, frame, fill, border } }: CanvasShapeProps) {
  const { path, flip } = arrows.get(type)!;
  return (
    <FitBox fit="fill" src={arrowBox} dst={frame}>
      <Group transform={flip ? mirrored : []}>
        <Path path={path}>
          <SkiaFill fill={fill} rect={arrowBox} />
        </Path>
        <Path path={path} color={border?.color ?? 'black'} strokeWidth={2} {...stroke} />
      </Group>
    </FitBox>
  );
}
