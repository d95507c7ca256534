/*
 * Draws the motifs that can replace a season's pattern. A painter takes a field, returns SVG
 * markup and stacks its parts from back to front by joining strings; many of them arrange their
 * shapes around the field's focus. Shapes draw on the field's random generator in turn, so an
 * added call shifts the numbers that later shapes get. The helpers at the top scatter points, lay
 * glows under lines and walk crooked paths. Some sizes are fixed to a width of 644 and not read
 * from the field.
 */
import { mix, ramp } from '../drawing/colours.ts';
import { stop } from '../drawing/Defs.ts';
import {
  around,
  box,
  fill,
  group,
  line,
  oval,
  polygon,
  repeat,
  star,
  stroke,
  times,
  type Point,
} from '../drawing/svg.ts';
import type { Field, Painter } from './Field.ts';

const anywhere = ({ random, width, height }: Field): Point => [
  random.int(0, width),
  random.int(0, height * 0.8),
];

/**
 * Imitates a blur with three strokes. A width of 3.2 gives 25.6 at 0.08, 11.2 at 0.2 and the solid
 * line on top.
 */
const glowing = (d: string, colour: string, width: number) =>
  stroke(d, colour, width * 8, 0.08) + stroke(d, colour, width * 3.5, 0.2) + stroke(d, colour, width);

const specks = (field: Field, count: number, colour: string) =>
  repeat(count, () =>
    fill(oval(...anywhere(field), 0.8 + field.random.next() * 2), colour, 0.3 + field.random.next() * 0.6),
  );

/** A line that starts in one direction and then changes it at random. */
function wander(
  { random }: Field,
  from: Point,
  turn: number,
  steps: number,
  stride: number,
  stagger: number,
) {
  let point = from;
  // Each step turns from the original direction and not from the previous step, so the line
  // staggers but keeps its course. A stagger of 0.3 of a turn allows 54° to either side. The
  // length varies from 0.4 to 1.4 strides.
  const next = () =>
    (point = around(point, stride * (0.4 + random.next()), turn + (random.next() - 0.5) * stagger));
  return [from, ...times(steps, next)];
}

const shards: Painter = ({ random, look, focus, height }) => {
  const jitter = () => random.int(-40, 40);
  // The points stand 100 apart and move by at most 40, so neighbours can't swap places. The extra
  // rows keep the rim outside the card in spite of the jitter.
  const mesh = times(Math.ceil(height / 100) + 2, (row) =>
    times(9, (column): Point => [column * 100 - 70 + jitter(), row * 100 - 50 + jitter()]),
  );
  const facet = (corners: Point[]) => {
    // This is 1 at a point 40 above the focus, 0.5 at a distance of 260 and below 0 beyond 520,
    // which is why the outline's opacity has a floor of 0.08.
    const nearness = 1 - Math.hypot(corners[0]![0] - focus[0], corners[0]![1] - focus[1] + 40) / 520;
    const colour = ramp(look.field, nearness + (random.next() - 0.45) * 0.6);
    return (
      fill(polygon(corners), colour, 0.9) +
      stroke(polygon(corners), look.accent, 1.3, Math.max(0.08, nearness * 0.6))
    );
  };
  return repeat(mesh.length - 1, (row) =>
    repeat(8, (column) => {
      const [a, b] = mesh[row]!.slice(column) as [Point, Point];
      const [c, d] = mesh[row + 1]!.slice(column) as [Point, Point];
      // Splits the cell along one of its diagonals at random. The first corner passed is the one
      // off the diagonal, so the two halves measure their nearness from different points.
      return random.chance(0.5) ? facet([a, b, c]) + facet([d, b, c]) : facet([b, a, d]) + facet([c, a, d]);
    }),
  );
};

const flames: Painter = (field) => {
  const { defs, random, look, focus } = field;
  const base = focus[1] + 330;
  const tongue = (index: number) => {
    const x = focus[0] + random.int(-300, 300);
    // The last tongue, index 33, loses 231 and is still at least 99 tall. Later ones tend to be
    // shorter, are hotter and lie in front.
    const [tall, wide, lean] = [random.int(330, 600) - index * 7, random.int(34, 70), random.int(-60, 60)];
    const heat = ramp([look.field[2], look.frame[1], look.accent], index / 34);
    // Both curves are relative: the first ends at the tip, `x + lean`, and the second returns to
    // the base at `x + wide`.
    const d = `M${x - wide} ${base}c${-wide} ${-tall * 0.45} ${wide * 1.8 + lean} ${-tall * 0.55} ${wide + lean} ${-tall}c${wide * 1.5} ${tall * 0.4} ${-lean} ${tall * 0.5} ${wide - lean} ${tall}Z`;
    return fill(
      d,
      defs.down(base - tall, base, [
        stop(heat, 0.95),
        stop(mix(heat, look.field[2], 0.6), 0.6),
        stop(look.field[2], 0),
      ]),
    );
  };
  return repeat(34, tongue) + specks(field, 70, look.accent);
};

const aurora: Painter = (field) => {
  const { defs, random, look, focus } = field;
  const curtain = (index: number) => {
    const [phase, colour] = [random.next() * 6, [look.accent, '#3fb6ff', '#b46bff'][index % 3]!];
    const hem = (x: number) => focus[1] + 210 - index * 85 - x * 0.2 + 46 * Math.sin(x / 95 + phase);
    const rays = repeat(82, (step) => {
      const [x, tall] = [step * 8, 150 + 50 * Math.sin(step * 0.5 + phase) + random.int(0, 40)];
      return fill(
        box(x, hem(x) - tall, 8, tall),
        defs.down(hem(x) - tall, hem(x), [stop(colour, 0), stop(colour, 0.16), stop(colour, 0.62)]),
      );
    });
    return rays + stroke(line(times(82, (step) => [step * 8 + 4, hem(step * 8)])), colour, 4, 0.8);
  };
  return specks(field, 90, '#ffffff') + repeat(3, curtain);
};

const bolts: Painter = (field) =>
  repeat(11, (index) => {
    const turn = index / 11;
    const trunk = wander(field, around(field.focus, 70, turn), turn, 12, 44, 0.3);
    // The trunk has 13 points, so `at` may be 0 to 12.
    const fork = (at: number, way: number) => line(wander(field, trunk[at]!, turn + way, 5, 30, 0.3));
    return (
      glowing(line(trunk), field.look.accent, 3.2) +
      glowing(fork(3, 0.1) + fork(5, -0.1), field.look.accent, 1.3)
    );
  });

const marble: Painter = (field) => {
  const { defs, random, look, focus } = field;
  const cloud = (index: number) =>
    fill(oval(...anywhere(field), random.int(80, 190)), defs.glow(look.field[index % 2 ? 0 : 2], 0.6));
  const vein = (index: number) => {
    const d = line(wander(field, [random.int(-300, 640), -10], 0.42, 60, 20, 0.34));
    return stroke(d, look.accent, 12, 0.08) + stroke(d, look.accent, index % 3 ? 1 : 2.8, 0.65);
  };
  const ray = (index: number) =>
    line([around(focus, 190, index / 60), around(focus, index % 2 ? 214 : 240, index / 60)]);
  const halo =
    stroke(oval(...focus, 178), look.accent, 5, 0.85) + stroke(repeat(60, ray), look.accent, 2.4, 0.8);
  return repeat(16, cloud) + repeat(11, vein) + halo;
};

const comic: Painter = ({ random, look, focus }) => {
  const ray = (index: number) =>
    polygon([focus, around(focus, 1100, index / 22), around(focus, 1100, (index + 0.45) / 22)]);
  // Half a step of shift per ring staggers the dots, which grow from 1.5 to 8.7 outwards.
  const dots = repeat(13, (ring) =>
    repeat(64, (step) => oval(...around(focus, 230 + ring * 22, (step + ring / 2) / 64), 1.5 + ring * 0.6)),
  );
  const burst = polygon(times(28, (tip) => around(focus, tip % 2 ? 165 : random.int(215, 275), tip / 28)));
  return (
    fill(repeat(22, ray), look.field[2], 0.45) +
    fill(dots, look.field[0], 0.6) +
    fill(burst, look.field[2], 0.85) +
    stroke(burst, look.accent, 6)
  );
};

const stars: Painter = (field) => {
  const { defs, random, look, focus } = field;
  const cloud = () => fill(oval(...anywhere(field), random.int(90, 200)), defs.glow(look.field[2], 0.6));
  // The line width falls to 0.95 at the fourth orbit. A sixth would go below zero.
  const orbit = (index: number) =>
    group(
      { transform: `rotate(${-28 + index * 9} ${focus.join(' ')})` },
      glowing(oval(...focus, 250 + index * 44, 120 + index * 44), look.accent, 2.6 - index * 0.55),
    );
  const sparkle = () => fill(star(anywhere(field), random.int(7, 19), 4, 0.18), look.accent);
  return repeat(9, cloud) + specks(field, 170, '#ffffff') + repeat(4, orbit) + repeat(14, sparkle);
};

const grid: Painter = (field) => {
  const { defs, look, focus } = field;
  const [x, y] = focus;
  const horizon = y + 90;
  // The slats get thinner, from 18 to 10, at a constant pitch of 24, so the gaps widen downwards.
  // The last one ends at `y + 82`, just above the horizon.
  const slats =
    box(0, 0, 644, y - 30) + repeat(5, (index) => box(0, y - 24 + index * 24, 644, 18 - index * 2));
  const sun = defs.clip(
    slats,
    fill(oval(x, y, 190), defs.down(y - 190, horizon, ['#ffd95a', look.frame[1]])),
  );
  const floor = repeat(21, (index) =>
    line([
      [x + (index - 10) * 44, horizon],
      [x + (index - 10) * 260, horizon + 500],
    ]),
  );
  // Squared steps (0, 7, 28, 63) crowd the rungs near the horizon, as perspective does.
  const rungs = repeat(9, (index) => `M0 ${horizon + index * index * 7}h644`);
  return (
    specks(field, 60, '#ffffff') +
    sun +
    fill(box(0, horizon, 644, 700), look.field[0], 0.8) +
    glowing(floor + rungs, look.accent, 1.6)
  );
};

const petals: Painter = (field) =>
  repeat(38, (index) => {
    const [centre, size, spin] = [anywhere(field), field.random.int(14, 52), field.random.next()];
    const at = (distance: number, turn: number) => around(centre, distance * size, spin + turn).join(' ');
    // The control points reach 1.25 sizes out while the petal ends at 0.92, which dents its tip.
    const flower = repeat(
      5,
      (petal) =>
        `M${centre.join(' ')}C${at(1, petal / 5 - 0.13)} ${at(1.25, petal / 5 - 0.03)} ${at(0.92, petal / 5)}C${at(1.25, petal / 5 + 0.03)} ${at(1, petal / 5 + 0.13)} ${centre.join(' ')}`,
    );
    return (
      fill(flower, index % 3 ? '#ffffff' : field.look.accent, index % 3 ? 0.75 : 0.4) +
      fill(star(centre, size * 0.3, 5, 0.3), field.look.accent, 0.7)
    );
  });

/**
 * `satisfies` keeps the literal keys, from which the looks derive the permitted names.
 */
export const motifs = {
  shards,
  flames,
  aurora,
  bolts,
  marble,
  comic,
  stars,
  grid,
  petals,
} satisfies Record<string, Painter>;
