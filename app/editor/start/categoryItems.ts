import { tr } from '../../i18n/tr';
import { allColors, commonGradients } from '../menus/colors/palette';
import { type Background, createSolidColorBackground, type Gradient } from '../model/backgrounds';

/** A ground without a picture. As it stands, it is the seed of a post. */
export type Paint = { color: string } | { gradient: Gradient };

/** What a tile of the start screen shows. */
export type CategoryItem = Paint | { image: string };

export const paintOf = (value: string | Gradient): Paint =>
  typeof value === 'string' ? { color: value } : { gradient: value };

const GRADIENT_PLACES = [0, 3, 5];

/** The user's colours and the palette's, three of them replaced by gradients drawn at random. */
export const allColorsAndGradients = (recentColors: string[], count: number, random = Math.random): Paint[] =>
  allColors(recentColors, count).map((color, place) =>
    GRADIENT_PLACES.includes(place)
      ? { gradient: commonGradients[Math.floor(random() * commonGradients.length)]! }
      : { color },
  );

export const getBackground = (paint: Paint): Background =>
  'color' in paint
    ? createSolidColorBackground(paint.color)
    : { type: 'gradientColor', gradient: paint.gradient };

/** For screen readers. */
export const paintName = (paint: Paint): string =>
  'color' in paint
    ? paint.color
    : `${tr('screens.contentCreator.colors.gradient.name')} ${paint.gradient.start} ${paint.gradient.end}`;
