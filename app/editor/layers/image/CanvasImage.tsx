import { BlendColor, Blur, ColorMatrix, Group, Morphology, Paint } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';

import { SmoothImage } from '../../../platform/drawing/SmoothImage';
import { CanvasShadow } from '../../canvas/drawing/CanvasShadow';
import type { Border, ImageDraggable } from '../../model/layers';
import { basicShapeSize } from '../../model/shape/shapes';
import { useLayerPicture } from './layerPictures';

interface CanvasImageProps {
  record: Pick<ImageDraggable, 'source' | 'frame' | 'tintColor' | 'border' | 'shadow'>;
}

/** Draws the whole picture inside its frame. Border and shadow follow its opaque parts. */
export function CanvasImage({ record: { source, frame, tintColor, border, shadow } }: CanvasImageProps) {
  const image = useLayerPicture(source);
  if (!image) return null;
  // A frame may be as large as a photo, so border and blur are scaled as if it had the size of a new shape.
  const unit = Math.max(frame.width, frame.height) / basicShapeSize;
  const picture = { image, rect: frame };
  return (
    <CanvasShadow shadow={shadow && { ...shadow, blur: shadow.blur * unit }} size={frame}>
      {!!border?.width && (
        <Outline border={border} unit={unit}>
          <SmoothImage {...picture} />
        </Outline>
      )}
      <SmoothImage {...picture}>{!!tintColor && <BlendColor color={tintColor} mode="srcATop" />}</SmoothImage>
    </CanvasShadow>
  );
}

/** At `REACH` standard deviations from a straight edge, a blur has faded to `EDGE_ALPHA`. */
const REACH = 1.3;
const EDGE_ALPHA = 0.097;
/** With more contrast, the 256 steps of alpha would show as a ragged edge. */
const MAX_CONTRAST = 100;

/**
 * The share of the border's width that is dilated. The rest is blurred. Dilating alone would make the border
 * around a head square, and blurring alone would round a photo's corners.
 */
const DILATED_SHARE = 0.45;

/** Draws its children's shape, grown by the border's width: dilated, blurred, then cut off sharply. */
function Outline({ border, unit, children }: { border: Border; unit: number; children: ReactNode }) {
  const width = border.width * unit;
  const contrast = Math.min(MAX_CONTRAST, 4 + 6 * border.width);
  const alphaRow = [0, 0, 0, contrast, 0.5 - contrast * EDGE_ALPHA];
  const layer = (
    <Paint>
      <Blur blur={(width * (1 - DILATED_SHARE)) / REACH} mode="decal">
        <Morphology operator="dilate" radius={width * DILATED_SHARE} />
      </Blur>
      <BlendColor color={border.color} mode="srcIn">
        <ColorMatrix matrix={[...Array<number>(15).fill(0), ...alphaRow]} />
      </BlendColor>
    </Paint>
  );
  return <Group layer={layer}>{children}</Group>;
}
