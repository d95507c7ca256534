import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { PixelRatio } from 'react-native';

import { LruCache } from '../LruCache';
import { Picture } from '../pictures/Picture';
import { drawToImage } from './drawStill';

interface StillDrawingProps {
  /** The cache key. It must change with the scene: the whole app draws each name and size only once. */
  name: string;
  width: number;
  height: number;
  accessibilityLabel?: string;
  /** Skia elements. */
  children: ReactNode;
}

const MAX_CACHED_LENGTH = 12_000_000;
const drawings = new LruCache<string>(MAX_CACHED_LENGTH, (url) => url.length);

export const forgetStillDrawings = (): void => drawings.clear();

async function drawToUrl(scene: ReactNode, width: number, height: number): Promise<string> {
  // Each drawing is a separate task, so that the app can handle touches between the tiles of a row.
  await new Promise((resolve) => setTimeout(resolve));
  const image = await drawToImage(scene, { width, height, scale: Math.max(2, PixelRatio.get()) });
  const url = `data:image/png;base64,${image.encodeToBase64()}`;
  image.dispose();
  return url;
}

/**
 * Shows a scene as a plain picture, for tiles and samples. The previous one stays until the next is ready.
 */
export function StillDrawing({ name, width, height, accessibilityLabel, children }: StillDrawingProps) {
  const [url, setUrl] = useState<string>();
  const draw = useEffectEvent(() => drawToUrl(children, width, height));

  useEffect(() => {
    let wanted = true;
    void drawings
      .get(`${width} ${height} ${name}`, () => draw())
      .catch(() => undefined)
      .then((drawn) => wanted && setUrl(drawn));
    return () => {
      wanted = false;
    };
  }, [name, width, height]);

  return (
    <Picture source={url} fit="fill" accessibilityLabel={accessibilityLabel} style={{ width, height }} />
  );
}
