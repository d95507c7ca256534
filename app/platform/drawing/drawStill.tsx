import {
  ClipOp,
  drawAsPicture,
  ImageFormat,
  type SkImage,
  Skia,
  type SkPicture,
  type SkSurface,
} from '@shopify/react-native-skia';
import { type ReactNode, useLayoutEffect } from 'react';

import { files } from '../files/files';
import type { PickedMedia, PixelSize } from '../media/PickedMedia';
import { systemCodec } from './systemCodec';
import { noteOutcome, type SceneHost, SceneHostContext } from './useLoaded';

export interface StillSettings {
  /** In the scene's own units. */
  width: number;
  height: number;
  /** Pixels for each unit. The default is 1. */
  scale?: number;
  /** The background colour. The default is transparent. */
  background?: string;
}

export interface StillFileSettings extends StillSettings {
  /** The default is "png". A JPEG gets a white background. */
  format?: 'jpg' | 'png';
  /** From 0 to 1. Ignored for PNG. */
  quality?: number;
}

const pixelSize = ({ width, height, scale = 1 }: StillSettings): PixelSize => ({
  width: Math.max(1, Math.round(width * scale)),
  height: Math.max(1, Math.round(height * scale)),
});

/**
 * Calls `onDrawn` only if the scene beside it renders. If a scene throws, Skia only logs the error and
 * returns an empty picture.
 */
function RenderReporter({ onDrawn }: { onDrawn: () => void }) {
  useLayoutEffect(onDrawn);
  return null;
}

/** Records the scene again until everything that it loads is there. */
async function record(scene: ReactNode): Promise<SkPicture> {
  const started = new Map<string, Promise<unknown>>();
  const host: SceneHost = {
    start<Value>(key: string, load: () => Promise<Value>) {
      if (!started.has(key)) started.set(key, load());
      return started.get(key) as Promise<Value>;
    },
  };
  for (;;) {
    const known = started.size;
    let isDrawn = false;
    const picture = await drawAsPicture(
      <SceneHostContext value={host}>
        {scene}
        <RenderReporter onDrawn={() => void (isDrawn = true)} />
      </SceneHostContext>,
    );
    if (isDrawn && started.size === known) return picture;
    picture.dispose();
    if (!isDrawn) throw new Error('The scene could not be drawn');
    await Promise.all([...started.values()].map(noteOutcome));
    await Promise.all(started.values());
  }
}

/** Makes a surface in memory, not on the GPU, because browsers keep only a few WebGL contexts. */
function makeSurface(settings: StillSettings): SkSurface {
  const { width, height } = pixelSize(settings);
  const surface = Skia.Surface.Make(width, height);
  if (!surface) throw new Error('The picture is too large to draw');
  const canvas = surface.getCanvas();
  canvas.clear(Skia.Color(settings.background ?? 'transparent'));
  canvas.scale(width / settings.width, height / settings.height);
  return surface;
}

export function rasterize(picture: SkPicture, settings: StillSettings): SkImage {
  const surface = makeSurface(settings);
  try {
    surface.getCanvas().drawPicture(picture);
    return surface.makeImageSnapshot();
  } finally {
    surface.dispose();
  }
}

/** In pixels. Drawing so many takes a frame or two. */
const STRIP_AREA = 300_000;

/** Pauses after each strip. Otherwise a large picture would freeze the app for seconds. */
async function rasterizeInStrips(picture: SkPicture, settings: StillSettings): Promise<SkImage> {
  const { width, height } = pixelSize(settings);
  const rows = Math.ceil(STRIP_AREA / width);
  const unit = settings.height / height;
  const surface = makeSurface(settings);
  const canvas = surface.getCanvas();
  try {
    for (let top = 0; top < height; top += rows) {
      const strip = { x: 0, y: top * unit, width: settings.width, height: rows * unit };
      canvas.save();
      canvas.clipRect(strip, ClipOp.Intersect, false);
      canvas.drawPicture(picture);
      canvas.restore();
      if (top + rows < height) await new Promise((resolve) => setTimeout(resolve));
    }
    return surface.makeImageSnapshot();
  } finally {
    surface.dispose();
  }
}

/** Draws Skia elements without a view. The caller must dispose of the image. */
export async function drawToImage(scene: ReactNode, settings: StillSettings): Promise<SkImage> {
  const picture = await record(scene);
  try {
    return await rasterizeInStrips(picture, settings);
  } finally {
    picture.dispose();
  }
}

/** Draws Skia elements into a new stored file. */
export async function drawToFile(scene: ReactNode, settings: StillFileSettings): Promise<PickedMedia> {
  const { format = 'png', quality = 1 } = settings;
  const isJpeg = format === 'jpg';
  const mime = isJpeg ? 'image/jpeg' : 'image/png';
  const image = await drawToImage(scene, { background: isJpeg ? 'white' : undefined, ...settings });
  const content =
    (await systemCodec.encode(image, mime, quality)) ??
    image.encodeToBytes(isJpeg ? ImageFormat.JPEG : ImageFormat.PNG, Math.round(quality * 100));
  image.dispose();
  return { path: await files.write(content, format), mime, ...pixelSize(settings) };
}
