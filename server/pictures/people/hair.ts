/*
 * Draws hair as two layers of SVG markup, one that goes behind the body and one that goes over the
 * face. A recipe for each haircut builds its layers from shared helpers for faded, smooth and
 * curly hair, and the result is flipped to the side to which the person combs it. Coordinates are
 * those of the head, centred at x = 0. The random numbers come from a generator of their own, so a
 * changed haircut doesn't alter the person's features.
 */
import { Random } from '../../base/Random.ts';
import { darker, mix } from '../drawing/colours.ts';
import { stop, type Defs } from '../drawing/Defs.ts';
import { around, fill, group, mirrored, oval, repeat, stroke, type Point } from '../drawing/svg.ts';
import type { Haircut, Person } from './Person.ts';

interface Salon {
  defs: Defs;
  random: Random;
  colour: string;
  shine: string;
}

/**
 * A recipe leaves out `back` if nothing shows behind the head, and `drawHair` then puts in an
 * empty string.
 */
interface Hair {
  back?: string;
  front: string;
}

/**
 * Runs from ear to ear over the top and returns along the hairline. Its top at y = 55 is 5 above
 * the skull's, so that no skin shows over the hair.
 */
const SCALP =
  'M-91 204C-102 110 -66 55 0 55S102 110 91 204H84L81 164Q68 146 68 119Q0 106 -68 119Q-68 146 -81 164L-84 204Z';
const COMBED_BACK =
  'M-91 196C-110 100 -66 44 0 44S110 100 91 196Q82 176 76 152Q58 112 0 108Q-58 112 -76 152Q-82 176 -91 196Z';

/** Short hair at the sides, with the skin visible towards the ears. */
const fade = ({ defs, colour }: Salon, density = 1) =>
  fill(
    SCALP,
    defs.down(110, 206, [stop(colour, density), stop(colour, density * 0.72), stop(colour, density * 0.3)]),
  );

/** A body of hair, lit from above, with strands inside it. */
function mass({ defs, colour, shine }: Salon, outline: string, strands: string): string {
  const light = fill(oval(-26, 70, 70, 34), defs.glow(shine, 0.6));
  // Each strand is drawn twice, dark and then light with a small shift, which makes it look
  // raised.
  const lines =
    stroke(strands, darker(colour, 0.5), 2.4, 0.55) +
    group({ transform: 'translate(4 1)' }, stroke(strands, shine, 1.6, 0.5));
  // The fill covers the inner half of the 3 wide stroke, so 1.5 of it stays visible around the
  // hair. Strands may run past the outline because they are clipped.
  return stroke(outline, darker(colour, 0.45), 3) + fill(outline, colour) + defs.clip(outline, light, lines);
}

/**
 * `spot` is a function because it has to give a new place for each curl. The radius varies by a
 * quarter: a size of 13 gives 9.75 to 16.25.
 */
function curls({ random, colour, shine }: Salon, count: number, spot: () => Point, size: number): string {
  return repeat(count, () => {
    const [[x, y], radius] = [spot(), size * (0.75 + random.next() * 0.5)];
    const glint = `M${x - radius * 0.6} ${y}a${radius * 0.6} ${radius * 0.6} 0 0 1 ${radius * 0.9} ${-radius * 0.5}`;
    return fill(oval(x, y, radius), darker(colour, random.next() * 0.3)) + stroke(glint, shine, 2, 0.45);
  });
}

/**
 * The strands fan out from the middle one, index 6, which runs from y = 112 straight up to 40. The
 * outermost start at x = -78 and 78, lower down at y = 148.
 */
const sweptBack = repeat(
  13,
  (index) =>
    `M${(index - 6) * 13} ${112 + Math.abs(index - 6) ** 2}Q${(index - 6) * 19} 70 ${(index - 6) * 6} 40`,
);
const HEADBAND = 'M-92 140Q0 52 92 140L89 124Q0 38 -89 124Z';

// prettier-ignore
const haircuts: Record<Haircut, (salon: Salon) => Hair> = {
  bald: (salon) => ({ front: fade(salon, 0.13) }),
  buzz: (salon) => ({ front: fade(salon, 0.88) }),
  crop: (salon) => {
    // Ten teeth, drawn from right to left. Each moves 15.6 to the left, 156 in all, which leads
    // from x = 78 back to the start at -78. Other counts or widths would leave a slanted gap for
    // the closing line.
    const fringe = repeat(10, () => `l-6 ${-salon.random.int(5, 7)}l-9.6 6`);
    const outline = `M-78 134Q-94 128 -91 106Q-84 52 -30 42L-20 36L-6 40L10 35L22 41Q84 48 91 106Q94 128 78 134${fringe}Z`;
    return { front: fade(salon) + mass(salon, outline, repeat(14, (index) => `M${(index - 7) * 7} 46Q${(index - 7) * 14} 76 ${(index - 7) * 12} 134`)) };
  },
  quiff: (salon) => {
    const outline = 'M-74 132Q-96 122 -90 92C-86 52 -50 30 -6 24Q30 16 62 22L56 30Q76 34 86 46L78 50Q98 84 88 116L72 132Q70 116 58 112Q0 124 -56 112Q-70 116 -74 132Z';
    return { front: fade(salon) + mass(salon, outline, repeat(13, (index) => `M${index * 13 - 84} 124Q${index * 13 - 96} 56 ${index * 11 - 24} ${18 + index}`)) };
  },
  parting: (salon) => {
    const outline = 'M-90 176Q-108 100 -72 62Q-60 50 -46 52C0 22 78 34 96 96Q102 136 90 176L80 150Q74 140 70 126Q10 136 -48 104Q-72 118 -80 152Z';
    const strands = repeat(8, (index) => `M-48 ${104 - index * 7}Q${10 + index * 4} ${122 - index * 15} 100 ${140 - index * 9}`) + repeat(4, (index) => `M-50 ${60 + index * 12}Q-84 ${76 + index * 12} -92 160`);
    return { front: fade(salon) + mass(salon, outline, strands) };
  },
  spikes: (salon) => {
    // Odd points are tips at a radius of 98 to 110, even ones are valleys at 86. With 19 points
    // both ends are valleys. The 0.014 shifts the tips sideways, so the spikes lean.
    const tips = repeat(19, (index) => `L${around([0, 128], index % 2 ? salon.random.int(98, 110) : 86, (index - 9) / 42 + (index % 2) * 0.014).join(' ')}`);
    const outline = `M-76 132${tips}L76 132L60 114L44 124L30 112L10 126L-4 112L-26 124L-38 111L-58 120Z`;
    return { front: fade(salon) + mass(salon, outline, repeat(11, (index) => `M${(index - 5) * 11} 118L${(index - 5) * 21 + 8} 24`)) };
  },
  curls: (salon) => {
    const spot = (): Point => {
      const x = salon.random.int(-78, 78);
      // The upper limit follows the round head: 42 in the middle, but about 89 at x = 78.
      return [x, salon.random.int(42 + (x * x) / 130, 114)];
    };
    return { front: fade(salon) + curls(salon, 150, spot, 13) };
  },
  flatTop: (salon) => {
    const spot = (): Point => [salon.random.int(-74, 74), salon.random.int(36, 106)];
    return { front: fade(salon) + fill('M-88 124L-80 44Q0 24 80 44L88 124Q0 100 -88 124Z', salon.colour) + curls(salon, 240, spot, 6.5) };
  },
  afro: (salon) => {
    // Returns a function, so each curl draws its own radius and angle. The front uses a smaller
    // ring and a narrower span than the back, which keeps curls off the face.
    const onRing = (from: number, to: number, span: number) => () => around([0, 140], salon.random.int(from, to), (salon.random.next() - 0.5) * span);
    return { back: fill(oval(0, 132, 118, 108), salon.colour) + curls(salon, 220, onRing(92, 118, 0.68), 12), front: fill(SCALP, salon.colour) + curls(salon, 110, onRing(42, 96, 0.36), 10) };
  },
  locs: (salon) => {
    // Three strokes on one path: a dark one that shows as an edge 2 wide, the hair itself, and
    // light dashes for the twists.
    const loc = (d: string) => stroke(d, darker(salon.colour, 0.5), 16) + stroke(d, salon.colour, 12) + group({ strokeDasharray: '2 8' }, stroke(d, salon.shine, 5, 0.4));
    const hanging = () => repeat(5, (index) => loc(`M30 64Q${128 - index * 6} 70 ${124 - index * 12} ${salon.random.int(250, 320)}`));
    const crown = () => repeat(6, (index) => loc(`M${2 + index} ${58 + index * 9}Q${76 - index * 2} ${30 + index * 14} ${106 - index * 4} ${salon.random.int(130, 176)}`));
    const flipped = (markup: string) => group({ transform: 'scale(-1 1)' }, markup);
    // `hanging` and `crown` are called once for each side, so the lengths differ between left and
    // right. `mirrored` would repeat the same ones.
    return { back: hanging() + flipped(hanging()), front: fill(SCALP, salon.colour) + crown() + flipped(crown()) };
  },
  braids: (salon) => {
    const rows = repeat(7, (index) => `M${(index - 3) * 23} ${108 + (index - 3) ** 2 * 2.4}Q${(index - 3) * 27} ${74 + (index - 3) ** 2 * 2} ${(index - 3) * 15} ${56 + (index - 3) ** 2 * 1.4}`);
    return { front: fade(salon, 0.62) + stroke(rows, salon.colour, 16) + group({ strokeDasharray: '2 8' }, stroke(rows, salon.shine, 6, 0.45)) };
  },
  bun: (salon) => ({ back: mass(salon, oval(0, 38, 36, 29), 'M-26 50Q-20 14 16 14M-10 56Q-4 24 28 24'), front: mass(salon, COMBED_BACK, sweptBack) }),
  ponytail: (salon) => ({
    back: mass(salon, 'M20 60C70 10 140 60 132 170C128 250 146 300 112 372C108 330 70 310 66 240Z', repeat(5, (index) => `M${50 + index * 8} 50C${120 + index * 6} 110 ${70 + index * 14} 250 ${100 + index * 6} 360`)),
    front: mass(salon, COMBED_BACK, sweptBack) + fill(HEADBAND, '#f4f4f6'),
  }),
  long: (salon) => {
    // Only the right half, which begins and ends at x = 0 so that it meets its mirror image there.
    const curtain = 'M0 46C70 34 114 90 108 180Q106 240 120 290Q100 296 88 262Q92 200 74 160Q52 110 0 100Z';
    const strands = repeat(5, (index) => `M2 ${54 + index * 9}C${84 - index * 8} ${50 + index * 14} ${104 - index * 5} 150 ${110 - index * 4} 286`);
    return { back: fill('M-100 150Q-126 280 -108 336Q0 372 108 336Q126 280 100 150Z', darker(salon.colour, 0.3)), front: fill(SCALP, salon.colour) + mirrored(0, mass(salon, curtain, strands)) };
  },
};

export function drawHair(defs: Defs, { seed, hair, haircut, side }: Person): Required<Hair> {
  const salon = { defs, random: new Random(`hair ${seed}`), colour: hair, shine: mix(hair, '#ffe9cf', 0.3) };
  const { back = '', front } = haircuts[haircut](salon);
  const combed = (markup: string) => group({ transform: `scale(${side} 1)` }, markup);
  return { back: combed(back), front: combed(front) };
}
