import { RemoteImage } from '../../core/media/RemoteImage';
import { tr } from '../../i18n/tr';
import { allColors, commonGradients } from '../menus/colors/palette';
import {
  type Background,
  createBackgroundFromSource,
  createSolidColorBackground,
  type Gradient,
} from '../model/backgrounds';

/** A background without a picture. It is also a valid part of a `NewPost`. */
export type Paint = { color: string } | { gradient: Gradient };

/** The content of a tile on the start screen. */
export type CategoryItem = Paint | { image: string };

export const paintOf = (value: string | Gradient): Paint =>
  typeof value === 'string' ? { color: value } : { gradient: value };

const GRADIENT_PLACES = [0, 3, 5];

/** The user's colours and the palette's, three of them replaced by random gradients. */
export const allColorsAndGradients = (recentColors: string[], count: number, random = Math.random): Paint[] =>
  allColors(recentColors, count).map((color, place) =>
    GRADIENT_PLACES.includes(place)
      ? { gradient: commonGradients[Math.floor(random() * commonGradients.length)]! }
      : { color },
  );

export function getBackground(item: CategoryItem): Background {
  if ('image' in item) return createBackgroundFromSource(new RemoteImage(item.image));
  return 'color' in item
    ? createSolidColorBackground(item.color)
    : { type: 'gradientColor', gradient: item.gradient };
}

/** For screen readers. */
export const paintName = (paint: Paint): string =>
  'color' in paint
    ? paint.color
    : `${tr('screens.contentCreator.colors.gradient.name')} ${paint.gradient.start} ${paint.gradient.end}`;
