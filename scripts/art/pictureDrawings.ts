/*
 * Builds SVG markup as plain strings and exports it as a table of files, which drawPictures.ts
 * turns into PNG and JPEG files. Small helpers supply the gradients and the shapes that several
 * pictures share, and `svg` wraps them at a fixed size. Shapes refer to gradients by id, so an id
 * must be unique within its picture and match the `url(#…)` that uses it. The table is filled
 * while the module loads, so a helper has to be defined above the first constant that calls it.
 */
import { pitch, squadPitch } from '../../server/pictures/drawing/pitch.ts';

const svg = (width: number, height: number, shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes}</svg>`;

/**
 * Runs from top to bottom; `x2="0"` is needed because the default is a horizontal gradient. It is
 * measured on each shape that uses it, not on the whole picture.
 */
const fade = (id: string, ...colors: string[]) =>
  `<linearGradient id="${id}" x2="0" y2="1">${stops(colors)}</linearGradient>`;
const glow = (id: string, ...colors: string[]) =>
  `<radialGradient id="${id}">${stops(colors)}</radialGradient>`;
/**
 * Spreads the colours evenly: three are at 0, 0.5 and 1. It needs at least two, since a single one
 * would divide zero by zero. Repeating a colour keeps that stretch plain.
 */
const stops = (colors: string[]) =>
  colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('');

const steps = (count: number) => Array.from({ length: count }, (_, i) => i);

/**
 * `bottom` is also where the stadium's strip of grass starts, so the two stay joined when it
 * changes.
 */
const squadView = { middle: 450, top: 90, bottom: 1320, farWidth: 680, nearWidth: 1020 };

/** A floodlit stadium at night, in a phone's portrait format. */
function stadium(night: string, light: string, grass: [string, string], chalk: string) {
  // The centres are above the upper edge and mirrored about x = 450. The ellipses overlap from 190
  // to 710, where their light adds up.
  const lamps = [90, 810].map((x) => `<ellipse cx="${x}" cy="-20" rx="620" ry="760" fill="url(#lamp)"/>`);
  // `light` must have six hex digits, because two more are appended for its opacity. The shade
  // comes last and darkens only the lower half.
  return svg(
    900,
    1400,
    `${glow('lamp', `${light}80`, `${light}24`, `${light}00`)}${fade('shade', '#0000', '#0000', '#00000070')}
    <rect width="900" height="1400" fill="${night}"/>
    <rect y="${squadView.bottom}" width="900" height="200" fill="${grass[0]}"/>
    ${pitch(squadView, grass, chalk)}${lamps.join('')}
    <rect width="900" height="1400" fill="url(#shade)"/>`,
  );
}

/**
 * `startOf` gets a line's length and returns its left end. Centred, the line of 40 runs from 28 to
 * 68; aligned right, from 42 to 82.
 */
const alignment = (startOf: (length: number) => number) =>
  svg(
    96,
    96,
    `<path d="${[68, 40, 68, 40].map((length, i) => `M${startOf(length)} ${21 + i * 18}h${length}`).join('')}"
      stroke="#FFF" stroke-width="8" stroke-linecap="round"/>`,
  );

/**
 * `fill` may be a colour or a gradient's `url(…)`. A gradient starts anew for the head and for the
 * shoulders.
 */
const bust = (fill: string) =>
  `<g fill="${fill}"><ellipse cx="175" cy="132" rx="58" ry="68"/>
  <path d="M44 350c0-84 46-128 131-128s131 44 131 128z"/></g>`;

const avatar = svg(
  350,
  350,
  `${fade('ground', '#8E8EA6', '#62627A')}<rect width="350" height="350" fill="url(#ground)"/>${bust('#E4E4EE')}`,
);

/**
 * The outline reaches 1.5 beyond the shape, which must stay that far inside 210 by 150.
 */
const plate = (shape: string) =>
  svg(
    210,
    150,
    `${fade('plate', '#232336F0', '#0C0C14F0')}<path d="${shape}" fill="url(#plate)" stroke="#FFFFFF40" stroke-width="3"/>`,
  );

const lowPlate = plate(
  'M34 66h142a30 30 0 0 1 30 30v8a34 34 0 0 1-34 34H38a34 34 0 0 1-34-34v-8a30 30 0 0 1 30-30z',
);

const ratingBars = steps(30).map((i) => {
  // A bell curve with its peak of 105, the full height, at bar 13; bars far from it keep at least
  // 6. Each bar is drawn 6 longer than this, so that its lower round corners fall outside the
  // picture.
  const height = 6 + 99 * Math.exp(-(((i - 13) / 6.2) ** 2));
  return `<rect x="${i * 23 + 2}" y="${105 - height}" width="19" height="${height + 6}" rx="5" fill="#8A8A9E"/>`;
});

const formation = [
  [48, 20],
  [22, 48],
  [48, 48],
  [74, 48],
  [33, 76],
  [63, 76],
];

/** The file below app/assets/images/source, its drawing, and its width if that isn't the drawing's own. */
export const pictureDrawings: [file: string, svg: string, width?: number][] = [
  ['al-left.png', alignment(() => 14)],
  ['al-center.png', alignment((length) => 48 - length / 2)],
  ['al-right.png', alignment((length) => 82 - length)],
  ['below.png', lowPlate],
  ['below-thumb.png', lowPlate, 105],
  ['squadSlotBase.png', plate('M52 42h106a37 37 0 0 1 0 74H52a37 37 0 0 1 0-74z')],
  [
    'empty_card_default.png',
    svg(
      322,
      450,
      `${fade('face', '#2A2A40C8', '#0C0C16C8')}<path fill="url(#face)" stroke="#FFFFFF55" stroke-width="5" stroke-linejoin="round"
        d="M62 14H260Q268 48 302 54V346Q302 374 276 385L174 432Q161 438 148 432L46 385Q20 374 20 346V54Q54 48 62 14Z"/>`,
    ),
  ],
  ['content-backgrounds/pitch-9.jpg', stadium('#0A0A16', '#7C5CFF', ['#12142B', '#171A35'], '#4A4C7C')],
  ['content-backgrounds/pitch-1.jpg', stadium('#06130D', '#9FE8C0', ['#11452A', '#155231'], '#6C9E80')],
  [
    'content-backgrounds/pitch.jpg',
    svg(
      900,
      1000,
      `<rect width="900" height="1000" fill="#0F3D25"/>${pitch(
        { middle: 450, top: 30, bottom: 970, farWidth: 800, nearWidth: 860 },
        ['#14542F', '#186138'],
        '#7FB594',
      )}`,
    ),
  ],
  [
    'icon-orange-cross.png',
    svg(
      96,
      96,
      `<circle cx="48" cy="48" r="43" fill="#FF8A1F" stroke="#0C1016" stroke-width="6"/>
      <path d="M48 28v40M28 48h40" stroke="#FFF" stroke-width="11" stroke-linecap="round"/>`,
    ),
  ],
  ['pitch-perspective.png', svg(squadPitch.width, squadPitch.height, squadPitch.body)],
  [
    'face-placeholder.png',
    svg(350, 350, `${fade('body', '#6E6E84E0', '#6E6E84E0', '#62627AB0', '#55556A00')}${bust('url(#body)')}`),
  ],
  ['avatar-placeholder.png', avatar],
  ['avatar-placeholder-thumb.png', avatar, 160],
  [
    'positions.png',
    svg(96, 96, formation.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="9" fill="#8A8A9E"/>`).join('')),
  ],
  ['players-dist.png', svg(690, 105, ratingBars.join(''))],
];
