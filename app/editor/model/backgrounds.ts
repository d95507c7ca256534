import { RemoteImage } from '../../core/media/RemoteImage';
import type { ImageSource } from './imageSources';

const BackgroundType = {
  RemoteImage: 'remoteImage',
  LocalImage: 'localImage',
  SolidColor: 'solidColor',
  GradientColor: 'gradientColor',
} as const;

export interface Gradient {
  start: string;
  end: string;
  /** In degrees. */
  direction: number;
  /** All colour stops, if there are more than two. */
  colors?: string[];
}

export interface PictureBackground {
  /**
   * How the picture is laid out, not where it is stored: "localImage" covers the panel and can also fill
   * shapes and letters, "remoteImage" is shown whole. Uploading the picture doesn't change this.
   */
  type: typeof BackgroundType.LocalImage | typeof BackgroundType.RemoteImage;
  source: ImageSource;
  color?: string;
  /** The picture's id, if it is an asset of the library. */
  assetId?: string;
}

/** How an area is filled: the panel, a shape, the letters of a text. */
export type Background =
  | { type: typeof BackgroundType.SolidColor; color: string }
  | { type: typeof BackgroundType.GradientColor; gradient: Gradient }
  | PictureBackground;

export const createSolidColorBackground = (color: string): Background => ({ type: 'solidColor', color });

export const createGradientBackground = (start: string, end: string, direction: number): Background => ({
  type: 'gradientColor',
  gradient: { start, end, direction },
});

export const createGradientBackgroundFromColors = (colors: string[], direction: number): Background => ({
  type: 'gradientColor',
  gradient: { start: colors[0]!, end: colors.at(-1)!, colors, direction },
});

export function createBackgroundFromSource(
  source: ImageSource,
  color?: string,
  assetId?: string,
): Background {
  const onTheWeb = source instanceof RemoteImage && !source.isLocalFile;
  return { type: onTheWeb ? 'remoteImage' : 'localImage', source, color, assetId };
}

export const createLocalImageBackground = (uri: string): Background => ({
  type: 'localImage',
  source: new RemoteImage(uri),
});

export const defaultBackground = createSolidColorBackground('black');

export const isPicture = (background: Background | undefined): background is PictureBackground =>
  background !== undefined && 'source' in background;
