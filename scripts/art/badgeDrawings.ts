// Rank badges and awards, each drawn on 100 by 100.
import {
  around,
  fill,
  group,
  mirrored,
  oval,
  type Point,
  polygon,
  repeat,
  roundedBox,
  star,
  stroke,
  svgDocument,
  tag,
} from '../../server/pictures/drawing/svg.ts';

interface Metal {
  light: string;
  body: string;
  shade: string;
  edge: string;
  /** The gradient of the inlay, from light at the top to dark at the bottom. */
  enamel: [string, string];
}

const bronze: Metal = {
  light: '#FFD9B3',
  body: '#D98A4E',
  shade: '#8F4A1F',
  edge: '#4A230C',
  enamel: ['#8A4520', '#331508'],
};
const silver: Metal = {
  light: '#FFFFFF',
  body: '#C3CCDD',
  shade: '#76829B',
  edge: '#2F374A',
  enamel: ['#53658C', '#1A2138'],
};
const gold: Metal = {
  light: '#FFF6C2',
  body: '#F7C53B',
  shade: '#B9760C',
  edge: '#573405',
  enamel: ['#A5650A', '#3D2103'],
};
const elite: Metal = {
  light: '#F4EFFF',
  body: '#B7A3FF',
  shade: '#6441E8',
  edge: '#22105E',
  enamel: ['#7A4DFF', '#1D0B5C'],
};
const champion: Metal = { ...gold, enamel: ['#E5294B', '#5C0618'] };

const gradient = (id: string, x2: number, colors: string[]) =>
  tag(
    'linearGradient',
    { id, x2, y2: 1 },
    ...colors.map((stopColor, index) => tag('stop', { offset: index / (colors.length - 1), stopColor })),
  );

const sheet = ({ light, body, shade, enamel }: Metal, ...shapes: string[]) =>
  svgDocument(
    {
      width: 100,
      height: 100,
      body: [
        gradient('metal', 0.6, [light, body, body, shade]),
        gradient('bright', 0, [light, light, body]),
        gradient('enamel', 0, enamel),
        ...shapes,
      ].join(''),
    },
    1024,
  );

/** The dark edge makes a shape visible on photos and on a white screen. */
const cast = (metal: Metal, shape: string, paint = 'url(#metal)') =>
  stroke(shape, metal.edge, 2.2) + fill(shape, paint);

const scaled = ([x, y]: Point, factor: number, ...shapes: string[]) =>
  group({ transform: `translate(${x} ${y}) scale(${factor}) translate(${-x} ${-y})` }, ...shapes);

/** Every second face is in the shade. */
const cutStar = (metal: Metal, centre: Point, radius: number) =>
  cast(metal, star(centre, radius, 5, 0.5), metal.light) +
  repeat(5, (tip) =>
    fill(
      polygon([centre, around(centre, radius, tip / 5), around(centre, radius / 2, tip / 5 + 0.1)]),
      tip === 2 || tip === 1 ? metal.shade : metal.body,
    ),
  );

const glint = ([x, y]: Point, size: number) =>
  fill(
    `M${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Q${x} ${y} ${x} ${y - size}`,
    '#FFF',
  );

function romanNumeral(metal: Metal, count: number, [x, y]: Point, height: number) {
  const step = height * 0.33;
  const left = x - ((count - 1) * step) / 2;
  const [top, serif] = [y - height / 2, height * 0.12];
  const rail = (at: number) => roundedBox(left - step * 0.66, at, (count + 0.32) * step, serif, 0.5);
  const bars = repeat(count, (bar) => roundedBox(left + (bar - 0.29) * step, top, step * 0.58, height, 0.5));
  return cast(metal, bars + rail(top) + rail(top + height - serif), 'url(#bright)');
}

const outline = 'M33 22H67Q68.5 29 76 30.5V68Q76 75 70 78.5L50 91 30 78.5Q24 75 24 68V30.5Q31.5 29 33 22Z';

/** A shield in the shape of a player card. */
const shield = (metal: Metal) =>
  cast(metal, outline) +
  scaled(
    [50, 55],
    0.82,
    stroke(outline, metal.light, 4.5, 0.55),
    cast(metal, outline, 'url(#enamel)'),
    fill('M33 22H67Q68 26 70.5 28L24 66V30.5Q31.5 29 33 22Z', '#FFF', 0.13),
  );

const feathers = [
  'M30 52Q8 47 2.5 19Q12 33 30 36Z',
  'M30 62Q10 59 3.5 38Q14 48 30 48Z',
  'M30 72Q13 71 7 55Q17 61 30 59Z',
  'M36 82Q20 84 13.5 70Q22 73 32 69Z',
];

const wings = (metal: Metal, from: number, to: number) =>
  mirrored(
    50,
    feathers.slice(from, to).reduce((above, feather) => cast(metal, feather) + above, ''),
  );

const crown = (metal: Metal) =>
  cast(metal, 'M36 24 31.5 9 42 15 50 4.5 58 15 68.5 9 64 24Z') +
  fill('M50 4.5 58 15 68.5 9 64 24H50Z', metal.shade, 0.35) +
  cast(metal, oval(50, 4.5, 2) + oval(31.5, 9, 1.7) + oval(68.5, 9, 1.7), metal.light);

const chevrons = (metal: Metal, count: number) =>
  repeat(count, (row) => stroke(`M42 ${73.5 - count * 2.5 + row * 4}l8 4.6 8-4.6`, metal.body, 2));

/** The higher the tier, the more ornaments its shield has. */
const tiers = {
  bronze: { metal: bronze, zoom: 1.12, behind: '', above: '' },
  silver: { metal: silver, zoom: 1.03, behind: wings(silver, 1, 3), above: '' },
  gold: { metal: gold, zoom: 1, behind: wings(gold, 0, 3), above: cutStar(gold, [50, 19], 11) },
  elite: { metal: elite, zoom: 1, behind: wings(elite, 0, 4) + crown(elite), above: glint([64, 36], 4.5) },
};

function tierBadge({ metal, zoom, behind, above }: (typeof tiers)['gold'], level: number, small: boolean) {
  const mark = small
    ? romanNumeral(metal, level, [50, 53], 29)
    : romanNumeral(metal, level, [50, 47], 24) + chevrons(metal, 4 - level);
  return sheet(metal, scaled([50, 62], zoom, behind, shield(metal), mark, above));
}

/** The right half of the banner stays empty, since the app writes the rank there. */
const topBadge = sheet(
  champion,
  wings(champion, 0, 4),
  crown(champion),
  shield(champion),
  cutStar(champion, [50, 34], 6),
  stroke('M43 74.5 50 79 57 74.5', gold.body, 2.2),
  cast(champion, roundedBox(1.5, 42, 97, 28, 6)),
  fill(roundedBox(3.3, 43.8, 93.4, 24.4, 4.4), '#1C0A14'),
  stroke(
    `M8.5 49.5h9m-4.5 0v13${oval(26.4, 56, 4.9, 6.7)}M36.6 62.5v-13h3.4a3.9 3.9 0 0 1 0 7.8h-3.4`,
    '#FBDD6C',
    3,
  ),
);

/** The centre of the round photo in the drawing of a wreath. */
const photo: Point = [50, 15];

const leaf = (metal: Metal, turn: number, lean: number, size: number) => {
  const [x, y] = around(photo, 46, turn);
  return group(
    { transform: `translate(${x} ${y}) rotate(${turn * 360 - 90 + lean}) scale(${size})` },
    cast(metal, 'M0 0Q-6.5 -8 0 -17Q6.5 -8 0 0Z', metal.light),
    fill('M0 0V-17Q6.5 -8 0 0Z', metal.shade, 0.75),
    fill('M0 0Q-6.5 -8 0 -17Z', metal.body, 0.55),
  );
};

/** Surrounds the lower edge of a photo, without covering the face. */
const wreath = (metal: Metal, place: number) =>
  sheet(
    metal,
    mirrored(
      50,
      leaf(metal, 0.31, -20, 0.7) +
        repeat(5, (pair) => {
          const [turn, size] = [0.33 + pair * 0.03, 0.66 + pair * 0.05];
          return leaf(metal, turn, -46, size) + leaf(metal, turn, 18, size);
        }) +
        cast(metal, 'M46 65 27 68.5 32 72 30 78 47 74Z', 'url(#enamel)'),
    ),
    cast(metal, oval(50, 67, 12)),
    cast(metal, oval(50, 67, 8.4), 'url(#enamel)'),
    scaled([50, 67], 0.42, romanNumeral(metal, place, [50, 67], 24)),
  );

const medal = (metal: Metal, [cloth, fold]: [string, string]) =>
  sheet(
    metal,
    cast(metal, 'M74 6H56L40 46H58Z', fold),
    fill('M67.5 6H62.5L46.5 46H51.5Z', '#FFF', 0.7),
    cast(metal, 'M26 6H44L60 46H42Z', cloth),
    fill('M32.5 6H37.5L53.5 46H48.5Z', '#FFF', 0.92),
    cast(metal, roundedBox(40, 36, 20, 8, 2)),
    cast(metal, star([50, 66], 27, 18, 0.92)),
    stroke(oval(50, 66, 20.5), metal.light, 2.6, 0.8),
    cast(metal, oval(50, 66, 19), 'url(#enamel)'),
    cutStar(metal, [50, 67], 15),
    glint([60, 55], 4.5),
  );

const plinth =
  cast(gold, roundedBox(37, 71, 26, 7, 2)) +
  cast(gold, roundedBox(31, 77, 38, 14, 3), '#4A2FC4') +
  fill(roundedBox(41, 81.5, 18, 5, 1.5), 'url(#bright)');

const handle = 'M32 19H19Q17 41 37 46';

const cup = sheet(
  gold,
  mirrored(50, stroke(handle, gold.edge, 6.6) + stroke(handle, gold.body, 4.4)),
  cast(gold, 'M46 54H54Q53 67 60 73H40Q47 67 46 54Z'),
  plinth,
  cast(gold, 'M29 13H71Q73 51 50 58Q27 51 29 13Z'),
  fill('M61 13H71Q73 51 50 58Q63 46 61 13Z', gold.shade, 0.45),
  stroke('M34.5 20Q34.5 36 39 44', '#FFF', 2.4, 0.75),
  cast(gold, roundedBox(26, 9, 48, 6, 3), 'url(#bright)'),
  fill(star([50, 33], 10, 5, 0.5), gold.edge, 0.8),
  glint([62, 23], 5.5),
);

const starTrophy = sheet(gold, cast(gold, 'M46 48H54L57 73H43Z'), plinth, cutStar(gold, [50, 38], 31));

const podium = [
  { metal: gold, name: 'Gold', ribbon: ['#E5294B', '#A31230'] },
  { metal: silver, name: 'Silver', ribbon: ['#2F80F5', '#1850B0'] },
  { metal: bronze, name: 'Bronze', ribbon: ['#14A862', '#0A7040'] },
] satisfies { metal: Metal; name: string; ribbon: [string, string] }[];

type BadgeFile = [file: string, svg: string, width: number];

const rankSet = (folder: string, small: boolean, width: number): BadgeFile[] => [
  [`${folder}/top100.png`, topBadge, width],
  ...Object.entries(tiers).flatMap(([name, tier]) =>
    [1, 2, 3].map((level): BadgeFile => [
      `${folder}/${name}${level}.png`,
      tierBadge(tier, level, small),
      width,
    ]),
  ),
];

/** File below app/assets/images/source, its drawing, and its width in pixels. */
export const badgeDrawings: BadgeFile[] = [
  ...rankSet('weekend_league', false, 270),
  ...rankSet('weekend_league/thumb', true, 135),
  ...podium.flatMap(({ metal, name, ribbon }, index): BadgeFile[] => [
    [`rewards/Award${index + 4}.png`, wreath(metal, index + 1), 480],
    [`rewards/${name}Medal.png`, medal(metal, ribbon), 288],
  ]),
  ['rewards/TrophyCup.png', cup, 288],
  ['rewards/TrophyStar.png', starTrophy, 288],
];
