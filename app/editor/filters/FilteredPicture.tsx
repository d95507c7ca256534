import { fitbox, Group } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';

import type { Size } from '../../core/geometry';
import { drawToFile } from '../../platform/drawing/drawStill';
import { loadImage, useLoadedImage } from '../../platform/drawing/loadImage';
import { SmoothImage } from '../../platform/drawing/SmoothImage';
import { fitInside } from '../../platform/media/cropGeometry';
import type { PictureSource } from '../../ui';
import { unchanged } from './catalogue/colorMatrices';
import { cutTo, opaqueColors, type Step } from './catalogue/steps';

/** Radii are given for a picture with this longer side. They are scaled to blur a larger one just as much. */
const REFERENCE_SIDE = 600;
/** In pixels. The filter screen shows a copy of this size, which loads and filters quickly. */
export const PREVIEW_SIDE = 1440;

interface Props extends Size {
  source: PictureSource;
  steps: Step[];
  /** Draws from a copy with this longer side, in pixels. */
  longestSide?: number;
  fit?: 'contain' | 'cover';
}

/** The Skia scene that the preview, the thumbnails and the file share. */
export function FilteredPicture({ source, steps, longestSide, fit = 'contain', ...box }: Props) {
  const image = useLoadedImage(source, longestSide);
  if (!image) return null;
  const rect = { x: 0, y: 0, width: image.width(), height: image.height() };
  const picture = <SmoothImage {...{ image, rect }} />;
  const stage = {
    ...rect,
    picture,
    unit: Math.max(1, rect.width / REFERENCE_SIDE, rect.height / REFERENCE_SIDE),
  };
  const opaque = <SmoothImage {...{ image, rect }}>{opaqueColors([unchanged])}</SmoothImage>;

  return (
    <Group transform={fitbox(fit, rect, { x: 0, y: 0, ...box })}>
      {steps.length === 0 ? (
        picture
      ) : (
        <Group clip={rect}>
          <Group layer>
            {steps.reduce<ReactNode>((under, step) => step(under, stage), opaque)}
            {cutTo(image, rect)}
          </Group>
        </Group>
      )}
    </Group>
  );
}

/** Writes a new PNG: as large as the picture, or a small one that fits into the box. */
export async function writeFiltered(source: PictureSource, steps: Step[], box?: Size): Promise<string> {
  const longestSide = box && PREVIEW_SIDE;
  const image = await loadImage(source, longestSide);
  const size = fitInside({ width: image.width(), height: image.height() }, box ?? {});
  const scene = <FilteredPicture {...{ source, steps, longestSide }} {...size} fit="cover" />;
  return (await drawToFile(scene, size)).path;
}
