import { Group, type SkImage } from '@shopify/react-native-skia';
import { type ReactNode, useEffect, useState } from 'react';
import { PixelRatio } from 'react-native';

import { wait } from '../../../core/timers';
import { useLatest } from '../../../core/useLatest';
import { drawToImage } from '../../../platform/drawing/drawStill';
import type { LayerRecord } from '../../model/layers';
import { drawnBounds, lookOf } from './layerLook';
import { useDisposal } from './useDisposal';

/**
 * Pixels per point. Sprites aren't aligned with the screen's pixels, so with less than 2 they look blurred.
 */
const DENSITY = Math.max(2, PixelRatio.get());
/** A larger layer gets no sprite: it would take too long and need too much memory. */
const MAX_PIXELS = 2_000_000;

let queue: Promise<unknown> = Promise.resolve();

/** Runs the work one after the other, each in its own task, so that touches are handled in between. */
function enqueue<Result>(work: () => Promise<Result> | undefined): Promise<Result | undefined> {
  const done = queue.then(() => wait(0)).then(work);
  queue = done.catch(() => {});
  return done;
}

/**
 * A layer's drawing as a picture that fills its `drawnBounds`. Undefined until it is made, or if that fails.
 */
export function useSprite(record: LayerRecord, drawing: ReactNode, wanted: boolean): SkImage | undefined {
  const { x, y, width, height } = drawnBounds(record);
  const { trans } = record;
  const scale = DENSITY * trans.scale * Math.max(Math.abs(trans.scaleX), Math.abs(trans.scaleY));
  const look = `${scale} ${lookOf(record)}`;
  const [sprite, setSprite] = useState<{ look: string; image: SkImage }>();
  const isDue = wanted && sprite?.look !== look && width * height * scale ** 2 <= MAX_PIXELS;

  // Skia's React renderer has no `useEffectEvent`.
  const draw = useLatest(() =>
    drawToImage(<Group transform={[{ translateX: -x }, { translateY: -y }]}>{drawing}</Group>, {
      width,
      height,
      scale,
    }),
  );

  useEffect(() => {
    if (!isDue) return undefined;
    let current = true;
    enqueue(() => (current ? draw() : undefined)).then(
      (image) => (current && image ? setSprite({ look, image }) : image?.dispose()),
      // If it fails, the layer stays a drawing, which shows what is missing.
      () => {},
    );
    return () => void (current = false);
  }, [look, isDue, draw]);

  useDisposal(sprite, () => sprite?.image.dispose());

  return wanted && sprite?.look === look ? sprite.image : undefined;
}
