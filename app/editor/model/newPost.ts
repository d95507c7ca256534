import type { TemplateList } from '../../api/generated/library';
import { calculateViewSize, type Size } from '../../core/geometry';
import { postImageRatio } from '../../core/media/pickerParams';
import { windowSize } from '../../platform/device/windowSize';
import {
  type Background,
  createBackgroundFromSource,
  createGradientBackground,
  createSolidColorBackground,
  defaultBackground,
  type Gradient,
} from './backgrounds';
import { limitedValue } from './geometry';
import type { ImageSource } from './imageSources';
import type { DocumentContent } from './layers';

/** What a new document starts from. A photo wins over a colour, and a colour over a gradient. */
export interface NewPost {
  photo?: ImageSource;
  /** The library's asset that the photo is. */
  assetId?: string;
  color?: string;
  gradient?: Gradient;
  /** Only its ratio counts. */
  size?: Size;
  /** No seed: the editor loads it once it is open. */
  template?: Pick<TemplateList, 'id' | 'contentPath'>;
}

const NARROWEST = 0.33;
const WIDEST = 3;
/** Of the window's height; the header and the menu take the rest. */
const TALLEST = 0.8;
/** The card editor has one more bar. */
const TALLEST_CARD = 0.68;

/** Whole points: else the panel's edges lie between the screen's pixels, and what fills it ends in a blurred rim. */
const whole = ({ width, height }: Size): Size => ({ width: Math.round(width), height: Math.round(height) });

export const panelOfRatio = (ratio: number, window: Size = windowSize, tallest = TALLEST): Size =>
  whole(calculateViewSize(window.width, window.height * tallest, ratio));

export const panelOfCard = (ratio: number, window: Size = windowSize): Size =>
  panelOfRatio(ratio, window, TALLEST_CARD);

export function panelForNewPost(seed: NewPost = {}, window: Size = windowSize): Size {
  const { width, height } = seed.size ?? {};
  if (!width || !height) return whole({ width: window.width, height: window.width * postImageRatio });
  return panelOfRatio(limitedValue(width / height, WIDEST, NARROWEST), window);
}

function makeBackgroundForNewPost({ photo, assetId, color, gradient }: NewPost = {}): Background {
  if (photo) return createBackgroundFromSource(photo, undefined, assetId);
  if (color) return createSolidColorBackground(color);
  if (gradient) return createGradientBackground(gradient.start, gradient.end, gradient.direction);
  return defaultBackground;
}

export const contentForNewPost = (seed?: NewPost): DocumentContent => ({
  paneSize: panelForNewPost(seed),
  background: makeBackgroundForNewPost(seed),
  layers: [],
});
