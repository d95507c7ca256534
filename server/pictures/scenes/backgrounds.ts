/*
 * Paints walls and stages for other scenes and composes the numbered backgrounds from them and
 * from stadiums. The painters return markup and register their gradients in the canvas's `defs`,
 * so `finish` must run after them. `drawBackground` derives kind, look and mood from the number by
 * arithmetic, and leaves only the details to a random source named after that number.
 */
import { Random } from '../../base/Random.ts';
import { paintField } from '../cards/cardLayers.ts';
import { looks, type Look } from '../cards/looks.ts';
import { seasonPatterns, type PatternName } from '../cards/seasonPatterns.ts';
import { Defs, stop } from '../drawing/Defs.ts';
import { box, fill, group, oval, polygon, repeat, stroke, type Drawing } from '../drawing/svg.ts';
import type { Size } from '../pictureUrls.ts';
import type { Canvas } from './props.ts';
import { paintStadium, type Mood } from './stadium.ts';

/**
 * Backgrounds 0 to 23 contain six stadiums, so each mood occurs twice.
 */
const moods: Mood[] = ['night', 'dusk', 'day'];
const patternNames = Object.keys(seasonPatterns) as PatternName[];

// prettier-ignore
export const darkLooks: Look[] = [
  looks.prism, looks.aurora, looks.ember, looks.sapphire, looks.arcade, looks.lagoon,
  looks.blackGold, looks.nebula, looks.crimson, looks.volt, looks.violet, looks.midnight,
];

/** A card's motif, enlarged to a wall. */
export function paintWall({ defs, random, width, height }: Canvas, look: Look): string {
  // The field is painted 644 wide and then enlarged. At 1080 by 1350 it gets a height of 805,
  // which the scale of about 1.68 turns back into 1350.
  const scale = width / 644;
  const field = {
    defs,
    random,
    look,
    width: 644,
    height: height / scale,
    focus: [322, height / scale / 2] as const,
  };
  return group({ transform: `scale(${scale})` }, paintField(field, random.pick(patternNames)));
}

/** A dark hall with spotlights on a round stage. */
export function paintStage({ defs, random, width, height }: Canvas, look: Look): string {
  const [middle, floor] = [width / 2, height * 0.86];
  const beam = (index: number) => {
    // Beams start evenly spread along the top and converge near the middle. Index 3 lands exactly
    // there, as its offset is multiplied by 0, while the outermost ones land up to 210 away.
    const [from, to] = [(width * index) / 6, middle + (index - 3) * random.int(20, 70)];
    const cone = polygon([
      [from - 8, -10],
      [from + 8, -10],
      [to + 130, floor],
      [to - 130, floor],
    ]);
    return fill(cone, defs.down(0, floor, [stop(look.accent, 0.42), stop(look.field[2], 0)]));
  };
  const mote = () =>
    fill(oval(random.int(0, width), random.int(0, floor), random.int(3, 16)), defs.glow(look.accent, 0.7));
  // Rings get wider, thinner and fainter outwards: widths 6, 4.5, 3 and 1.5. A fifth one would
  // have width 0.
  const ring = (index: number) =>
    stroke(
      oval(middle, floor, 300 + index * 110, 42 + index * 22),
      look.accent,
      6 - index * 1.5,
      0.9 - index * 0.25,
    );
  return [
    fill(
      box(0, 0, width, height),
      defs.radial([middle, height * 0.5], height * 0.75, [
        look.field[2],
        look.field[1],
        look.field[0],
        look.field[0],
      ]),
    ),
    fill(
      box(0, floor - 110, width, height),
      defs.down(floor - 110, floor, [stop('#000000', 0), stop('#000000', 0.55)]),
    ),
    repeat(7, beam),
    fill(oval(middle, floor, 480, 90), defs.glow(look.accent, 0.55)),
    repeat(4, ring),
    repeat(50, mote),
  ].join('');
}

/** Alternates between stadiums, walls and stages. */
export function drawBackground(number: number, size: Size): Drawing {
  const canvas = { ...size, defs: new Defs(), random: new Random(`background ${number}`) };
  const round = Math.floor(number / 4);
  // Used by odd numbers only: 1 and 3 get looks 0 and 1, 5 and 7 get 2 and 3, up to 11 for number
  // 23. Each dark look thus has one wall.
  const look = darkLooks[(round * 2 + (number % 4 === 3 ? 1 : 0)) % darkLooks.length]!;
  if (number % 4 === 0) return canvas.defs.finish(size, paintStadium(canvas, moods[round % moods.length]!));
  // Stages take the looks from the end, so number 2 doesn't share the look of walls 1 and 3. The
  // round must stay below 12, the length of the list.
  if (number % 4 === 2) return canvas.defs.finish(size, paintStage(canvas, darkLooks.at(-1 - round)!));
  return canvas.defs.finish(size, paintWall(canvas, look));
}
