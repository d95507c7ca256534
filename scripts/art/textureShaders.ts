// The editor's textures. They fill letters, so the material must be recognisable in any narrow strip.
import {
  blend,
  cell,
  clouds,
  ease,
  fraction,
  grain,
  hills,
  palette,
  swirls,
  wave,
  type Rgb,
} from './noise.ts';

/** Returns the colour at a point. `x` and `y` are from 0 to 1. */
export type Shader = (x: number, y: number) => Rgb;

const WHITE = [255, 255, 255];
const gold = palette('#5c3a08 #a8751a #e0b341 #f8e08e #fffbe0');
const silver = palette('#3d434f #7d8696 #b9c1cf #e8edf5 #ffffff');
const bronze = palette('#3a1a0a #7d3f1a #c2743a #eeb07a #ffe6c9');
const rose = palette('#7a2c48 #c9647e #f0a0a6 #ffd6c9 #ffffff');
/**
 * The first and last colours are the same, so where hologram's fraction jumps from 1 back to 0 the
 * colour shows no seam. The sorbet palette closes its circle the same way for tieDye.
 */
const rainbow = palette('#8fe9ff #a9a2ff #ff9de2 #ffd9a0 #d3ffb0 #8fe9ff');
const lawn = palette('#0c3d14 #1f7a24 #4cae32 #a5dd5c');
const flames = palette('#3d0303 #a80f05 #f2520a #ffb51f #fff6b8');
const frost = palette('#1668b8 #4fb0ec #a8e3fb #f2fdff');
const nebula = palette('#07062b #24117a #7a22b8 #f0559e #ffd0b0');
const carbon = palette('#08090c #24272f #697080');
const timber = palette('#4a2410 #8a4d22 #c2864a #e6b87e');
const pop = palette('#ffe11f #ffb01f #f01f6a');
const neon = palette('#19f0ff #7a5cff #ff2fb4 #ffb02f');
const fur = palette('#b85a08 #f29a1f #ffd98f');
const pool = palette('#0288c9 #12bfe0 #7df0f0 #ffffff');
const dusk = palette('#4a1f9e #c92f9a #ff5e62 #ffa63d #ffe98a');
const jungle = palette('#03261c #0a6340 #23b05a #b8ee6a');
const shore = palette('#056ba8 #0fb0c9 #7fe6d6 #f2e2b3 #e8c480');
const sorbet = palette('#ff3d8b #ff8a3d #ffe44d #3de0b0 #3d9bff #b05cff #ff3d8b');
/**
 * Each colour is doubled to make a palette, then read at 0 to get a plain Rgb. The order matters:
 * entry 0 is the ground, and the highest seed from 1 to 3 whose clouds pass its limit (0.48, 0.55,
 * 0.62) covers the others.
 */
const camouflage = ['#b3a677', '#6b7a3d', '#4f3d26', '#1f2b1a'].map((colour) =>
  palette(`${colour} ${colour}`)(0),
);

/** A slanted band of light, as on polished metal. */
const sheen = (x: number, y: number) => wave(x * 0.9 + y * 0.7 - 0.3) - 0.5;

/** Cut stone: each face reflects the light differently. */
function facets(colours: (share: number) => Rgb, seed: number, stretch: number, rim = WHITE): Shader {
  return (x, y) => {
    // A larger stretch slows the second coordinate, so a stretch of 3 makes the stones three times
    // as long in that direction.
    const { dx, dy, edge, chance } = cell((x + y * 0.55) * 7, ((y - x * 0.4) * 7) / stretch, seed);
    // The chance becomes an angle of up to 40 radians, over six turns, so faces with similar
    // chances still slope in unrelated directions.
    const light = dx * Math.cos(chance * 40) + dy * Math.sin(chance * 40);
    const face = colours(0.22 + chance * 0.52 + light * 0.34 + sheen(x, y) * 0.24);
    // The limits run from high to low, so the rim grows towards the edge of the stone. The swapped
    // arguments slant the rim's band of light differently from that of the face.
    return blend(face, rim, ease(0.035, 0.008, edge) * (0.55 + sheen(y, x) * 0.7));
  };
}

function marble(stone: (share: number) => Rgb, vein: (share: number) => Rgb, seed: number): Shader {
  return (x, y) => {
    const flow = swirls(x * 2.2, y * 2.2, seed, 0.9, 6);
    // The distance is 0 halfway through each cycle, so one line runs wherever the scaled flow
    // passes a whole number and a half. The same flow also colours the stone, which keeps veins
    // and shading aligned.
    const crack = (count: number, width: number) =>
      ease(width, 0, Math.abs(fraction((x * 0.5 + y * 0.7 + flow) * count) - 0.5));
    // The first two cracks share the count 2.2 and therefore the same centre line: a sharp vein
    // inside a wide, faint halo. The third adds thinner, denser veins.
    const veins = crack(2.2, 0.06) + crack(2.2, 0.3) * 0.18 + crack(5.3, 0.04) * 0.4;
    return blend(stone(flow), vein(0.5 + sheen(x, y) * 0.6), veins);
  };
}

const hologram: Shader = (x, y) => {
  const fold = swirls(x * 1.8, y * 1.8, 5, 1.4, 2);
  // The eighth power keeps just the crests of the wave: 0.9 becomes 0.43, but 0.5 only 0.004.
  return blend(rainbow(fraction(fold * 2.2 + x * 0.5)), WHITE, wave(fold * 5 + y) ** 8 * 0.6);
};

const goldLeaf: Shader = (x, y) => {
  const crease = (shift: number) => Math.abs(clouds(x * 6 + shift, y * 6 + shift, 3) - 0.5);
  // The difference between two samples 0.02 apart acts as the slope of the crumpled surface, so
  // one side of a crease brightens and the other darkens.
  return gold(0.58 + sheen(x, y) * 0.42 + (crease(0.02) - crease(0)) * 3.6);
};

const hammered: Shader = (x, y) => {
  const { dx, dy, distance } = cell(x * 18, y * 18, 4);
  return bronze(0.56 + (dx + dy) * 0.2 - distance * 0.1 + sheen(x, y) * 0.42);
};

const glitter: Shader = (x, y) => {
  const { chance } = cell(x * 110, y * 110, 8);
  // The power 14 leaves a few bright flakes: a chance of 0.95 adds 0.29, one of 0.5 next to
  // nothing.
  return rose(0.2 + chance * 0.4 + chance ** 14 * 0.6 + sheen(x, y) * 0.3);
};

const ice: Shader = (x, y) => {
  const bend = clouds(x * 9, y * 9, 2) * 0.3;
  const [large, small] = [cell(x * 5 + bend, y * 5, 6), cell(x * 13, y * 11 + bend, 9)];
  const cracks =
    ease(0.05, 0, large.edge) * 0.45 + ease(0.4, 0, large.edge) * 0.2 + ease(0.05, 0, small.edge) * 0.2;
  return frost(large.chance * 0.28 + bend * 1.8 + cracks);
};

const galaxy: Shader = (x, y) => {
  const { distance, chance } = cell(x * 34, y * 34, 1);
  const gas = nebula(swirls(x * 2.4, y * 2.4, 14, 0.8, 6) * 1.25 - 0.2);
  // The chance sets the size of each star: 0.5 gives a radius of 0.041, and 1 gives 0.24.
  return blend(gas, WHITE, ease(0.04 + chance ** 8 * 0.2, 0, distance) * 1.3);
};

const weave: Shader = (x, y) => {
  const [column, row] = [x * 28, y * 28];
  // The step grows by one per square in both directions, so the pattern moves along by one square
  // in each row and forms diagonals. Steps 0 and 1 show a thread along x, steps 2 and 3 one along
  // y.
  const step = (Math.floor(column) + Math.floor(row)) % 4;
  const [along, across] = step < 2 ? [column, row] : [row, column];
  // One hump spans two squares. At column 5.5 and row 0 the step is 1, so the sine is taken at
  // 0.75 of a half turn and gives 0.71.
  const bulge = Math.sin((((step % 2) + fraction(along)) / 2) * Math.PI);
  // The grain depends only on the position across the thread, so its streaks run along it.
  return carbon(bulge * (step < 2 ? 0.75 : 0.35) * (1 + sheen(x, y) * 0.7) + grain(across * 9, 0) * 0.12);
};

const ballPanels: Shader = (x, y) => {
  const height = Math.sqrt(3);
  // The centres of a honeycomb form two rectangular grids, half a step apart. The nearest centre
  // of each is a candidate, and the smaller `out` tells which hexagon holds the point.
  const [near] = [0, 0.5]
    .map((shift) => {
      const column = Math.round(x * 7 - shift) + shift;
      const row = Math.round((y * 7) / height - shift) + shift;
      const [dx, dy] = [x * 7 - column, y * 7 - row * height];
      // This is a distance measured in hexagons: 0 at the centre and 0.5 all along the border. The
      // seam below relies on that 0.5.
      return { column, dx, dy, out: Math.max(Math.abs(dx), (Math.abs(dx) + Math.abs(dy) * height) / 2) };
    })
    .sort((one, other) => one.out - other.out);
  const { column, dx, dy, out } = near!;
  const light = 0.86 - (dx + dy) * 0.12 - ease(0.36, 0.5, out) * 0.22 - ease(0.475, 0.495, out) * 0.6;
  // Columns come in halves, so doubling gives whole numbers. Neighbouring panels differ by 1 or 2
  // there, so two multiples of 3, the dark panels, don't touch.
  return (column * 2) % 3 === 0 ? carbon(light * 0.55) : silver(light);
};

const halftone: Shader = (x, y) => {
  const distance = Math.hypot(fraction((x + y) * 17) - 0.5, fraction((x - y) * 17) - 0.5);
  // The radius grows from 0.12 in one corner to 0.62 in the opposite one. Beyond 0.5 the dots
  // reach over their squares and merge.
  const radius = 0.12 + (x * 0.35 + y * 0.65) * 0.5;
  return blend(pop(y * 0.5), pop(1), ease(radius + 0.02, radius - 0.02, distance));
};

const contours: Shader = (x, y) => {
  const off = Math.abs(fraction(clouds(x * 2.2, y * 2.2, 21, 2) * 15) - 0.5);
  return blend(nebula(0.06), neon((x + y) / 2), ease(0.16, 0.07, off) + ease(0.5, 0, off) * 0.3);
};

const tiger: Shader = (x, y) => {
  const hair = hills(x * 70, y * 260, 3) - 0.5;
  // The stripes' limit is later shifted by the same hair that shades the fur, which frays their
  // edges along the hairs.
  const stripe = wave(x * 7 + y * 1.5 + clouds(x * 4, y * 3, 6, 3) * 1.5) + hills(x * 12, y * 4, 2) * 0.9;
  return blend(
    fur(clouds(x * 3, y * 3, 4) + hair * 0.3),
    carbon(0.15),
    ease(1.05, 1.17, stripe + hair * 0.2),
  );
};

const water: Shader = (x, y) => {
  const net = (size: number, seed: number) => {
    const [u, v] = [x * size, y * size];
    // The value is 1 on the border between cells and falls quickly, to 0.41 at a distance of 0.1.
    // This turns the borders into bright lines.
    return Math.exp(-cell(u + hills(u, v, seed) * 0.8, v + hills(u, v, seed + 5) * 0.8, seed).edge * 9);
  };
  return pool(0.1 + hills(x * 3, y * 3) * 0.25 + net(6, 1) * 0.6 + net(11, 2) * 0.2);
};

const fronds: Shader = (x, y) => {
  let colour = jungle(0.08);
  // Later layers paint over earlier ones and start lighter, from 0.12 for the first to 0.56 for
  // the last, so the order gives the depth.
  for (let layer = 0; layer < 5; layer++) {
    const [u, v] = [x * 2.6 + layer * 0.37, y * 2.6 + layer * 0.61];
    const [dx, dy] = [fraction(u) - 0.5, fraction(v) - 0.5];
    const turn = fraction(
      Math.atan2(dy, dx) / (2 * Math.PI) + grain(u, v, layer) + Math.hypot(dx, dy) * 0.12,
    );
    const across = fraction(turn * 17) - 0.5;
    // From a turn of 0.8 the sine is practically 0, which leaves a gap in the leaf. The length is
    // at most 0.5, so a leaf stays inside its square and isn't cut off.
    const length = 0.5 * Math.sin(Math.min(1, turn * 1.25) * Math.PI) ** 0.35 * (1 - Math.abs(across) * 1.1);
    const reach = Math.hypot(dx, dy);
    if (reach < length) colour = jungle(0.12 + layer * 0.11 + reach * 0.7 + (across > 0 ? 0.1 : 0));
  }
  return colour;
};

const surf: Shader = (x, y) => {
  const depth = y * 0.85 + x * 0.15 + (clouds(x * 3, y * 3, 12) - 0.5) * 0.22;
  const lace = ease(0.25, 0, cell(x * 22 + clouds(x * 9, y * 9) * 2, depth * 30).edge);
  const foam = ease(0.4, 0.68, depth) * lace * 0.8 + ease(0.62, 0.67, depth);
  // The last factor removes all foam beyond a depth of 0.69, so the sand stays bare.
  return blend(shore(depth + (grain(x * 500, y * 500) - 0.5) * 0.04), WHITE, foam * ease(0.69, 0.68, depth));
};

const tieDye: Shader = (x, y) => {
  const [reach, angle] = [Math.hypot(x - 0.5, y - 0.5), Math.atan2(y - 0.5, x - 0.5)];
  // The noise is read on a circle instead of by the angle itself, which would leave a seam where
  // atan2 jumps from half a turn to minus half a turn.
  const folds = clouds(Math.cos(angle) * 7 + reach * 3, Math.sin(angle) * 7 + reach * 3, 7);
  const dye = sorbet(fraction(angle / (2 * Math.PI) + reach * 2.4 + folds * 0.28));
  return blend(dye, WHITE, ease(0.55, 0.95, folds) * 0.6);
};

const summer: Shader[] = [
  water,
  (x, y) => dusk(y + (clouds(x * 2.5, y * 13, 9) - 0.5) * 0.36),
  fronds,
  surf,
  tieDye,
];

const cardFoils: Shader[] = [
  facets(gold, 1, 1),
  facets(palette('#050c3d #10289e #2466f0 #6fc4ff'), 11, 1.8, gold(0.75)),
  hologram,
  facets(palette('#03332b #089463 #3ff06a #e4ff7a'), 21, 3),
  facets(palette('#1f0757 #6a1fd6 #e03dc4 #ffb0d9'), 31, 1.4),
];

const stuffs: Shader[] = [
  goldLeaf,
  marble(palette('#cfd2d9 #f4f4f6 #ffffff'), palette('#565c6b #9aa0ad'), 2),
  marble(palette('#040406 #14151b #353845'), gold, 17),
  galaxy,
  (x, y) =>
    lawn(
      0.36 +
        ease(0.4, 0.6, wave(x * 3)) * 0.2 +
        (clouds(x * 130 + hills(x * 30, y * 30) * 3, y * 45, 1, 2) - 0.5) * 0.7,
    ),
  weave,
  (x, y) =>
    camouflage[[1, 2, 3].findLast((seed) => clouds(x * 5, y * 8, seed, 3) > 0.41 + seed * 0.07) ?? 0]!,
  (x, y) =>
    timber(
      0.25 +
        fraction(y * 11 + clouds(x * 1.4, y * 4, 5, 3) * 3.4) ** 0.6 * 0.45 +
        (hills(x * 7, y * 260) - 0.5) * 0.3,
    ),
  ballPanels,
  halftone,
  contours,
  tiger,
  (x, y) => silver(0.56 + sheen(x, y * 0.3) * 0.55 + (clouds(x * 3, y * 220, 2, 3) - 0.5) * 0.3),
  hammered,
  glitter,
  (x, y) => flames(y * 0.62 + swirls(x * 6, y * 2.4, 8, 1) * 1.15 - 0.38),
  ice,
  (x, y) => silver(wave(swirls(x * 1.7, y * 1.7, 30, 1.5, 2) * 4.5) ** 0.8 * 1.1 - 0.1),
];

/**
 * The number is the place in the list, counted from 1: fronds, third in summer, becomes
 * texture-summer-3.jpg. Inserting a shader renames those after it.
 */
const numbered = (prefix: string, shaders: Shader[]) =>
  shaders.map((shader, index) => [`${prefix}${index + 1}.jpg`, shader] as const);

export const textureShaders = [
  ...numbered('24_text_', cardFoils),
  ...numbered('texture-', stuffs),
  ...numbered('texture-summer-', summer),
];
