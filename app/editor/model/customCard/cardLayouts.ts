// The four layouts of a custom card. W and H are its width and height. A later element is in front.
import { getCardAspectRation } from '../../../cards/cardGeometry';
import { layoutOf } from '../../../cards/seasonLayouts';
import { bar, type CardLayout, lineAcross, lineDown, picture, statTags, text } from './cardElements';
import { PlayerItemTag as Tag } from './PlayerItemTag';

/**
 * Width over height, as the art and every frame below assume: a card 161 points wide is 225 high.
 */
const REGULAR_RATIO = 161 / 225;
/** Height over width of a face that isn't square, on older cards. */
const TALL_FACE = 1.169072164948454;

const regular: CardLayout = {
  ratio: REGULAR_RATIO,
  // A square face is 0.55 W wide and starts at W - 1.22 * 0.55 W = 0.329 W, so it ends short of
  // the right edge. A tall one is 0.75 W wide and about 0.877 W high, and starts at about 0.119 W,
  // partly under the column of ratings and badges.
  elements({ width: W, height: H }, squareFace) {
    // Measured in heights, like the badges. The column's middle is 0.13 H + 0.065 H = 0.195 H,
    // which is also the middle of the 0.09 H badges that start at 0.15 H and of the two short
    // lines. Move them together.
    const column = { x: 0.13 * H, width: 0.13 * H };
    const [square, tall] = [0.55 * W, TALL_FACE * 0.75 * W];
    // Each top serves both a picture and the line at its upper edge, so the two can't drift apart.
    const [flagTop, chemistryTop] = [0.31962 * H, 0.82664 * H];
    return [
      picture('art', 0, 0, W, H),
      squareFace
        ? picture('image', W - 1.22 * square, 0.31 * square, square)
        : picture('image', 0.25 * W - 0.15 * tall, 0.22 * tall, 0.75 * W, tall),
      bar({ ...column, y: 0.13 * H, height: 0.68 * H }, Tag.Overlay),
      text(Tag.Rating, 'condensedMedium', 0.126 * H, column, 0.12 * H),
      picture('nation', 0.15 * H, flagTop, 0.09 * H),
      picture('club', 0.15 * H, 0.42294 * H, 0.09 * H),
      text(Tag.Position, 'condensedMedium', 0.0666 * H, column, 0.2397 * H),
      lineAcross(Tag.PositionLine, 0.195 * H, flagTop, 0.065 * H),
      lineAcross(Tag.NationLine, 0.195 * H, flagTop + 0.09 * H, 0.065 * H),
      lineDown(Tag.VerticalLine, W / 2, 0.61332 * H, 0.2 * H),
      lineAcross(Tag.NameLine, W / 2, 0.6 * H, 0.61 * W),
      lineAcross(Tag.ChemistryLine, W / 2, chemistryTop, 0.066 * H),
      ...statTags.flatMap(({ value, label }, place) => {
        // Fills the left column from top to bottom, then the right one, so the order of `statTags`
        // decides the places. Place 4, for example, is in the right column and the second row: x =
        // 0.57 W, y = 0.6 H + 0.07 H = 0.67 H.
        const [x, y] = [(place < 3 ? 0.2135 : 0.57) * W, (0.6 + 0.07 * (place % 3)) * H];
        return [
          text(value, 'condensedBold', 0.063 * H, { x, width: 0.09 * H, flushLeft: true }, y),
          text(label, 'condensedMedium', 0.063 * H, { x: x + 0.09 * H, width: 0.27 * H, flushLeft: true }, y),
        ];
      }),
      picture('chemistry', (W - 0.073 * H) / 2, chemistryTop, 0.073 * H),
      text(Tag.Name, 'condensedBold', 0.073 * H, { x: 0, width: W }, 0.52 * H),
    ];
  },
};

const tiny: CardLayout = {
  ratio: 1 / 1.2,
  // The column of the regular card, moved down by 0.1 H: the flag goes from 0.31962 H to 0.41962
  // H. Stats, lines and chemistry have no place here, so a rebuild can't read them back from a
  // tiny card.
  elements({ width: W, height: H }, squareFace) {
    const column = { x: 0.13 * H, width: 0.13 * H };
    const tall = TALL_FACE * 0.75 * W;
    return [
      picture('art', 0, 0, W, H),
      squareFace
        ? picture('image', 0.3345 * W, 0.286 * W, 0.55 * W)
        : picture('image', 0.125 * W, 0.25 * tall, 0.75 * W, tall),
      bar({ ...column, y: 0.23 * H, height: 0.56 * H }),
      text(Tag.Rating, 'condensedMedium', 0.126 * H, column, 0.22 * H),
      text(Tag.Position, 'condensedMedium', 0.0666 * H, column, 0.3397 * H),
      picture('nation', 0.15 * H, 0.41962 * H, 0.09 * H),
      picture('club', 0.15 * H, 0.52294 * H, 0.09 * H),
      text(Tag.Name, 'condensedMedium', 0.09 * H, { x: 0, width: W }, 0.72 * H),
    ];
  },
};

/** The chemistry icon, and the first-owner mark below it. */
const marks = (middle: number, top: number, size: number) => [
  picture('chemistry', middle - size / 2, top, size),
  picture('firstOwner', middle - 0.4 * size, top + size, 0.8 * size),
];

/**
 * Leaves gaps of 0.3 sizes: the nation ends 0.8 sizes left of the middle, and the league in the
 * middle begins 0.5 sizes left of it.
 */
const badgeRow = (middle: number, top: number, size: number) => [
  picture('nation', middle - 1.8 * size, top, size),
  picture('club', middle + 0.8 * size, top, size),
  picture('league', middle - size / 2, top, size),
];

const regular24: CardLayout = {
  ratio: REGULAR_RATIO,
  elements({ width: W, height: H }, squareFace, season) {
    // The same as on the ready-made cards. Further left, the playstyles of season 25 would cover the icons.
    const { ratingLeft = 0.04 } = layoutOf(season);
    // `marks` needs the middle of this column, hence the `column.x + 0.1 * H` below. Change the
    // width of 0.2 H and that half must follow.
    const column = { x: ratingLeft * H, width: 0.2 * H };
    return [
      picture('art', 0, 0, W, H),
      squareFace ? picture('image', 0.195 * W, 0.1855 * W, 0.7 * W) : picture('image', 0, 0, W, H),
      text(Tag.Rating, 'eafc24Bold', 0.09 * H, column, 0.2 * H),
      ...marks(column.x + 0.1 * H, 0.344 * H, 0.085 * H),
      text(Tag.Position, 'eafc24Medium', 0.045 * H, column, 0.29 * H),
      ...badgeRow(W / 2, 0.82 * H, 0.065 * H),
      ...statTags.flatMap(({ value, label }, place) => {
        // Six columns of 0.12 W run from 0.14 W to 0.86 W, which keeps the row centred on the
        // card.
        const statColumn = { x: (0.14 + 0.12 * place) * W, width: 0.12 * W };
        return [
          text(label, 'eafc24Medium', 0.037 * H, statColumn, 0.71 * H),
          text(value, 'eafc24Medium', 0.058 * H, statColumn, 0.747 * H),
        ];
      }),
      text(Tag.Name, 'eafc24NameBold', 0.055 * H, { x: 0, width: W }, 0.65 * H),
    ];
  },
};

const tiny24: CardLayout = {
  ratio: 1 / 1.1775,
  elements({ width: W, height: H }, squareFace, season) {
    // In some seasons the art is narrower than the card, and the rating and the shoulders would cover its
    // edge.
    const margin = Math.max(0, W - H * getCardAspectRation(season, true)) / 2;
    // The margin counts only for what hangs on the art's left edge. The badges and the name are
    // centred on the card and need none.
    const column = { x: margin + 0.07 * H, width: 0.2 * H };
    // The square face shrinks with the art, but its bottom stays at 0.8785 W. With art 0.8486 W
    // wide, the margin is 0.0757 W and the face 0.594 W, so it starts at x = 0.2412 W and y =
    // 0.2845 W.
    const artWidth = W - 2 * margin;
    return [
      picture('art', 0, 0, W, H),
      squareFace
        ? picture('image', margin + 0.195 * artWidth, 0.8785 * W - 0.7 * artWidth, 0.7 * artWidth)
        : picture('image', 0, 0.07 * H, W, H),
      text(Tag.Rating, 'eafc24Bold', 0.09 * H, column, 0.23 * H),
      ...marks(column.x + 0.1 * H, 0.386 * H, 0.09 * H),
      text(Tag.Position, 'eafc24Medium', 0.055 * H, column, 0.32 * H),
      ...badgeRow(W / 2, 0.82 * H, 0.064 * H),
      text(Tag.Name, 'eafc24NameBold', 0.07 * H, { x: 0, width: W }, 0.74 * H),
    ];
  },
};

/**
 * Both generations use the same two keys, so a form can be switched without regard to the
 * generation.
 */
export const cardLayouts = { older: { regular, tiny }, eafc: { regular: regular24, tiny: tiny24 } };
