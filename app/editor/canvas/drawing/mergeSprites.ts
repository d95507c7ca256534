/*
 * Draws finished layer images on top of one another into a single image at the screen's pixel
 * density. Array order is stacking order, so a later sprite covers an earlier one.
 */
import { createPicture, FilterMode, MipmapMode, type SkImage, Skia } from '@shopify/react-native-skia';
import { PixelRatio } from 'react-native';

import type { Size } from '../../../core/geometry';
import { rasterize } from '../../../platform/drawing/drawStill';
import type { LayerRecord } from '../../model/layers';
import { drawnBounds } from './layerLook';

export interface Sprite {
  record: LayerRecord;
  image: SkImage;
}

/** Draws all sprites into one picture of the panel's size. The caller must dispose of it. */
export function mergeSprites(sprites: Sprite[], panel: Size): SkImage {
  const paint = Skia.Paint();
  const picture = createPicture((canvas) => {
    for (const { record, image } of sprites) {
      const { frame, trans, opacity = 1 } = record;
      const centre = { x: frame.x + frame.width / 2, y: frame.y + frame.height / 2 };
      const whole = { x: 0, y: 0, width: image.width(), height: image.height() };
      paint.setAlphaf(opacity);
      canvas.save();
      // Skia applies the last call to the coordinates first: the frame's centre goes to the
      // origin, is scaled and rotated there, then returns with the layer's offset. Another order
      // would let the layer swing around the panel's corner.
      canvas.translate(centre.x + trans.x, centre.y + trans.y);
      canvas.rotate((trans.rotation * 180) / Math.PI, 0, 0);
      canvas.scale(trans.scale * trans.scaleX, trans.scale * trans.scaleY);
      canvas.translate(-centre.x, -centre.y);
      canvas.drawImageRectOptions(
        image,
        whole,
        drawnBounds(record),
        FilterMode.Linear,
        MipmapMode.None,
        paint,
      );
      canvas.restore();
    }
  });
  try {
    return rasterize(picture, { ...panel, scale: PixelRatio.get() });
  } finally {
    // Runs even if `rasterize` throws, so neither native object outlives the call.
    picture.dispose();
    paint.dispose();
  }
}
