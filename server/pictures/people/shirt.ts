/*
 * Draws the neck and the shirt, with pattern, badge, folds and collar. The neck is painted first
 * and the shirt over it, so the neckline decides how much skin shows. Pattern, badge and shading
 * are clipped to the shirt's outline, while the collar comes last and unclipped because a polo
 * collar stands up above the neckline.
 */
import { darker, mix } from '../drawing/colours.ts';
import { stop, type Defs } from '../drawing/Defs.ts';
import { box, fill, mirrored, repeat, star, stroke } from '../drawing/svg.ts';
import { shadeOf } from './head.ts';
import type { Kit, KitPattern } from './kits.ts';
import type { Person } from './Person.ts';

/**
 * Drawn larger than the body, since `drawShirt` clips them. Stripes are centred: the middle one of
 * the five runs from x = -26 to 26. A plain shirt has no shape here and gets lines along the
 * shoulders instead.
 */
const patterns: Record<KitPattern, string> = {
  plain: '',
  stripes: repeat(5, (index) => box(index * 104 - 234, 330, 52, 300)),
  pinstripes: repeat(15, (index) => box(index * 34 - 240, 330, 4, 300)),
  hoops: repeat(3, (index) => `M-260 ${404 + index * 72}q260 26 520 0v36q-260 26 -520 0Z`),
  halves: box(0, 330, 260, 300),
  sash: 'M-170 370l70 -30 290 290h-100Z',
  sleeves: 'M-260 330h90q-4 90 -6 300h-84ZM260 330h-90q4 90 6 300h84Z',
  chevron: 'M-220 400L0 470 220 400v44L0 514 -220 444Z',
};

function neck(defs: Defs, { neck: wide, skin }: Person): string {
  const shade = shadeOf(skin);
  // Starts at y = 260, well above the chin, so that no gap opens under the head. The point at y =
  // 450 reaches below each neckline and is covered by the shirt.
  const outline = `M${-wide} 260V330Q${-wide - 2} 352 ${-wide - 18} 366L0 450L${wide + 18} 366Q${wide + 2} 352 ${wide} 330V260Z`;
  return (
    fill(outline, mix(skin, shade, 0.14)) +
    defs.clip(
      outline,
      fill(
        box(-90, 260, 180, 200),
        defs.linear([-wide, 0], [wide, 0], [stop(shade, 0.3), stop(shade, 0, 0.3), stop(shade, 0.45)]),
      ),
      fill('M-80 270Q-30 350 8 348Q50 342 80 296V260H-80Z', shade, 0.5),
      mirrored(0, stroke(`M${wide - 14} 340Q26 372 14 392`, shade, 3, 0.22)),
    )
  );
}

function collar({ collar: kind, neck: wide }: Person, neckline: string, { second }: Kit): string {
  const edge = darker(second, 0.45);
  // The wider dark stroke below leaves an edge of 1.5 on both sides of the band.
  if (kind !== 'polo') return stroke(neckline, edge, 17, 0.7) + stroke(neckline, second, 14);
  const flap = `M${wide + 1} 336L${wide + 28} 360Q${wide + 12} 396 40 420L0 404Q${wide - 10} 376 ${wide + 1} 336Z`;
  return stroke('M0 406V448', edge, 3, 0.6) + mirrored(0, fill(flap, second) + stroke(flap, edge, 2, 0.7));
}

/** Neck and upper body, centred at x = 0 and reaching down to y = 620. */
export function drawShirt(defs: Defs, person: Person, kit: Kit): string {
  // The neckline starts 11 outside the neck, so a neck of 60 gives 71 and some skin stays visible
  // beside it.
  const side = person.neck + 11;
  const reach = person.woman ? 214 : 240;
  // An open curve from left to right. It serves both as the start of the shirt's outline and as
  // the line of a round or V collar, so the two match.
  const neckline =
    person.collar === 'round'
      ? `M${-side} 356C${-side + 8} 414 ${side - 8} 414 ${side} 356`
      : `M${-side} 356Q-40 392 0 ${person.collar === 'v' ? 420 : 404}Q40 392 ${side} 356`;
  // Goes on from the right end of the neckline, down that side and up the other. The left half
  // repeats the right one with x negated: `reach - 20` becomes `20 - reach`.
  const outline = `${neckline}Q110 380 ${reach - 66} 394C${reach - 20} 408 ${reach - 6} 456 ${reach} 512L${reach + 6} 620H${-reach - 6}L${-reach} 512C${6 - reach} 456 ${20 - reach} 408 ${66 - reach} 394Q-110 380 ${-side} 356Z`;
  const light = defs.linear(
    [-reach, 0],
    [reach, 0],
    [
      stop('#000000', 0.3),
      stop('#000000', 0, 0.18),
      stop('#ffffff', 0.12, 0.34),
      stop('#000000', 0, 0.55),
      stop('#000000', 0.42),
    ],
  );
  const badge = 'M82 448h40v24q0 18 -20 26q-20 -8 -20 -26Z';
  // The light is the last clipped layer, so it shades pattern, badge and folds alike. The badge
  // has an edge in the main colour, which sets it off where the pattern behind it has the badge's
  // own colour.
  return [
    neck(defs, person),
    fill(outline, kit.main),
    defs.clip(
      outline,
      fill(patterns[kit.pattern], kit.second),
      kit.pattern === 'plain'
        ? mirrored(
            0,
            stroke(
              `M${side} 362Q110 386 ${reach - 68} 400Q${reach - 30} 412 ${reach - 14} 460`,
              kit.second,
              12,
            ),
          )
        : '',
      fill(badge, kit.second) + stroke(badge, kit.main, 3) + fill(star([102, 470], 11), kit.main),
      mirrored(0, stroke(`M${reach - 72} 396Q${reach - 56} 450 ${reach - 64} 620`, '#000000', 2.5, 0.22)),
      mirrored(
        0,
        fill(`M${reach - 62} 470Q${reach - 86} 500 ${reach - 84} 620H${reach - 56}Z`, '#000000', 0.16),
      ),
      fill(box(-260, 330, 520, 300), light),
    ),
    stroke(outline, darker(kit.main, 0.55), 1.8, 0.6),
    collar(person, neckline, kit),
  ].join('');
}
