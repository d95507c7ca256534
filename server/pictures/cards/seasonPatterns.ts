/*
 * Paints the patterns that lie on a card's field when no motif replaces them, tinted by the look.
 * The entries build their markup from a few shared parts: a fill for light or shade, a gradient
 * that fades along a line, and a grid of offset cells. Some repeat a shape over the area, others
 * turn it around the field's focus. Angles handed to `around` are fractions of a full turn.
 */
import { stop } from '../drawing/Defs.ts';
import { around, fill, line, oval, polygon, repeat, stroke, times, type Point } from '../drawing/svg.ts';
import type { Field, Painter } from './Field.ts';

/** Patterns are reliefs in the colours of the look: light for a tone above 0, shade below. */
const relief = ({ look }: Field, d: string, tone: number) =>
  fill(d, tone > 0 ? look.accent : look.field[0], Math.min(1, tone > 0 ? tone * 0.55 : -tone));

/** Bright at one point and transparent at the other. */
const gleam = ({ defs, look }: Field, from: Point, to: Point, strength = 0.7) =>
  defs.linear(from, to, [stop(look.accent, strength), stop(look.accent, 0)]);

/** Cells in rows, with every second row offset by half a cell. */
function tiles(field: Field, across: number, down: number, draw: (x: number, y: number) => string): string {
  // The extra rows and columns make up for the half-cell shift to the left in odd rows. At a width
  // of 644 and 76 across there are 11 columns, the last at 722 in odd rows.
  return repeat(Math.ceil(field.height / down) + 2, (row) =>
    repeat(Math.ceil(field.width / across) + 2, (column) =>
      draw((column - (row % 2) / 2) * across, row * down),
    ),
  );
}

const spread = ({ random }: Field) => random.next() * 2 - 1;

// prettier-ignore
export const seasonPatterns = {
  // The stripes run 1000 down and to the left, so their starts continue to x = 1656, far beyond
  // the right edge, to fill the lower right corner.
  pinstripes: (field) =>
    repeat(70, (index) => stroke(`M${index * 24} 0l-1000 1000`, index % 2 ? field.look.accent : field.look.field[0], index % 2 ? 2 : 7, 0.4)),

  sunburst: (field) =>
    repeat(40, (index) => {
      const edge = (step: number) => around(field.focus, 1100, (index + step) / 40);
      return relief(field, polygon([field.focus, edge(0), edge(1)]), index % 2 ? 0.6 : -0.35);
    }),

  halftone: (field) => {
    const dots = tiles(field, 30, 15, (x, y) => oval(x, y, 5.6 + 4.6 * Math.sin((x + y * 0.8) / 105)));
    return fill(dots, field.defs.linear([field.width, 0], [0, 700], [stop(field.look.accent, 0.7), stop(field.look.field[0], 0.7)]));
  },

  speedStripes: (field) =>
    repeat(30, (index) => {
      const [x, wide] = [index * 42 - 40, field.random.int(8, 58)];
      const stripe = `M${x} 0h${wide}l-520 1000h${-wide}Z`;
      return index % 3 ? fill(stripe, gleam(field, [0, 0], [0, field.random.int(300, 1000)], 0.5)) : relief(field, stripe, -0.55);
    }),

  honeycomb: (field) =>
    tiles(field, 76, 66, (x, y) => {
      const cell = polygon(times(6, (corner) => around([x, y], 40, corner / 6)));
      return relief(field, cell, spread(field) * 0.6) + stroke(cell, field.look.accent, 1.6, 0.45);
    }),

  ripples: (field) => {
    const [x, y] = field.focus;
    return repeat(15, (index) => {
      const radius = 90 + index * 46;
      // The dark band reaches 10 outwards and the bright line starts at 10.5, so it sits just
      // outside as a lit rim.
      return stroke(oval(x, y, radius), field.look.field[0], 20, 0.42) + stroke(oval(x, y, radius + 12), field.look.accent, 3, 0.65);
    });
  },

  chevrons: (field) =>
    repeat(14, (index) => {
      const [y, middle] = [index * 84 - 230, field.width / 2];
      const edge = `M0 ${y}l${middle} 220 ${middle} -220`;
      return relief(field, `M0 ${y}l${middle} 220v42l${-middle} -220Z`, 0.55) + relief(field, `M${middle} ${y + 220}l${middle} -220v42l${-middle} 220Z`, -0.6) + stroke(edge, field.look.accent, 2, 0.6);
    }),

  quilt: (field) =>
    tiles(field, 108, 78, (x, y) => {
      const corners: Point[] = [[x, y - 78], [x + 54, y], [x, y + 78], [x - 54, y]];
      const facet = (side: number, tone: number) => relief(field, polygon([[x, y], corners[side]!, corners[(side + 1) % 4]!]), tone);
      // Light falls from the upper left: side 3 is the brightest and side 1, opposite, the
      // darkest.
      return facet(3, 0.6) + facet(0, 0.15) + facet(1, -0.6) + facet(2, -0.2) + stroke(polygon(corners), field.look.accent, 1.4, 0.4);
    }),

  slashes: (field) =>
    repeat(64, (index) => {
      const { random } = field;
      const [x, y, long, wide] = [random.int(-80, 640), random.int(60, 1000), random.int(160, 460), random.int(4, 34)];
      // A lens between two curves with the same ends. A quadratic curve reaches half the offset of
      // its control point, so with `wide` at 20 it bulges 10 upwards and 20 downwards.
      return relief(field, `M${x} ${y}q${long / 2} ${-long * 0.4 - wide} ${long} ${-long * 0.8}q${-long / 2} ${long * 0.4 + wide * 2} ${-long} ${long * 0.8}Z`, index % 2 ? 0.85 : -0.7);
    }),

  guilloche: (field) =>
    repeat(30, (index) => {
      const [reach, phase] = [index < 14 ? 200 : 390, (index / 15) * Math.PI * 2];
      // Seven whole waves per turn make the curve close. For a reach of 200 the radius runs from
      // 132 to 268.
      const rosette = polygon(times(180, (step) => around(field.focus, reach + reach * 0.34 * Math.sin((step / 180) * Math.PI * 14 + phase), step / 180)));
      return stroke(rosette, index % 2 ? field.look.accent : field.look.field[0], 2.2, 0.6);
    }),

  fans: (field) =>
    tiles(field, 128, 64, (x, y) => {
      // The two lower arcs match the upper arcs of the next row, which is shifted by 64, so the
      // scales interlock without gaps.
      const scale = `M${x - 64} ${y}a64 64 0 0 1 128 0a64 64 0 0 0 -64 64a64 64 0 0 0 -64 -64Z`;
      const ribs = repeat(5, (rib) => line([[x, y + 56], around([x, y], 62, (rib - 2) / 14)]));
      return relief(field, scale, spread(field) * 0.5) + stroke(ribs, field.look.accent, 1.2, 0.4) + stroke(`M${x - 64} ${y}a64 64 0 0 1 128 0`, field.look.accent, 3, 0.65);
    }),

  crystals: (field) =>
    repeat(44, (index) => {
      // 0.382 of a turn is the golden angle, so successive crystals spread around the focus
      // without lining up. Lengths fall from 640 to 253.
      const [turn, long] = [index * 0.382, 640 - index * 9];
      const [root, tip] = [around(field.focus, 50, turn), around(field.focus, long, turn)];
      const side = (way: number) => polygon([root, around(field.focus, long * 0.62, turn + way * 0.024), tip]);
      return relief(field, side(1), -0.7) + fill(side(-1), gleam(field, tip, root, 0.8)) + stroke(line([root, tip]), field.look.accent, 1.2, 0.5);
    }),

  contours: (field) =>
    repeat(22, (index) => {
      // The factors 3 and 5 must be whole numbers, or the ring wouldn't meet its start after a
      // full turn.
      const swell = (angle: number) => 1 + 0.15 * Math.sin(3 * angle + index * 0.16) + 0.07 * Math.sin(5 * angle - index * 0.22);
      // The largest ring comes first, from 700 down to 91 before the swell, so smaller ones lie on
      // top.
      const ring = polygon(times(120, (step) => around(field.focus, (700 - index * 29) * swell((step / 60) * Math.PI), step / 120)));
      return relief(field, ring, index % 2 ? 0.26 : -0.2) + stroke(ring, field.look.accent, index % 3 ? 1.4 : 3.4, 0.6);
    }),

  silk: (field) =>
    repeat(9, (index) => {
      const [y, sway] = [90 + index * 92, field.random.int(90, 240)];
      const edge = `M-20 ${y}C200 ${y + sway - 60} 380 ${y - 140 - sway} 670 ${y - 230}`;
      const fold = `${edge}v${field.random.int(40, 110)}C400 ${y - 60 - sway} 220 ${y + sway + 10} -20 ${y + 16}Z`;
      return relief(field, fold, -0.6) + fill(fold, gleam(field, [index % 2 ? 640 : 0, y], [index % 2 ? 60 : 580, y], 0.8)) + stroke(edge, field.look.accent, 2.4, 0.8);
    }),

  prisms: (field) =>
    tiles(field, 132, 114, (x, y) => {
      // Hexagons with a radius of 76 are about 131.6 wide and their rows 114 apart, which fits the
      // cell size, so neighbours touch.
      const corner = (index: number) => around([x, y], 76, index / 6);
      const side = (first: number) => polygon([[x, y], corner(first), corner(first + 1), corner(first + 2)]);
      const depth = 0.35 + field.random.next() * 0.65;
      // Side 5 wraps round, since corner 6 is corner 0. The third face, from corner 3 to 5, stays
      // unpainted and shows the background.
      return fill(side(5), gleam(field, corner(0), [x, y + 30], 0.75 * depth)) + relief(field, side(1), -0.75 * depth) + stroke(side(5) + side(1), field.look.accent, 1.3, 0.4);
    }),

  blades: (field) =>
    repeat(18, (index) => {
      const at = (distance: number, turn: number) => around(field.focus, distance, index / 18 + turn).join(' ');
      const edge = `M${at(70, 0)}Q${at(340, 0.02)} ${at(760, 0.16)}`;
      // The blade starts as a point at 70 and ends 0.035 of a turn wide, less than the 0.056
      // between blades, so strips of background remain.
      const blade = `${edge}L${at(760, 0.195)}Q${at(330, 0.055)} ${at(70, 0)}Z`;
      const shine = field.defs.radial(field.focus, 560, [stop(field.look.accent, 0.1), stop(field.look.accent, 0.62), stop(field.look.accent, 0)]);
      return (index % 2 ? fill(blade, shine) : relief(field, blade, -0.6)) + stroke(edge, field.look.accent, 2, 0.7);
    }),
} satisfies Record<string, Painter>;

/**
 * A new entry in the table extends this type by itself.
 */
export type PatternName = keyof typeof seasonPatterns;
