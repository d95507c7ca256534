/*
 * Draws the flat layers of a card as SVG text: the coloured field with its pattern, the fading
 * veils over it, the plates behind the texts, the sheen, and a glazed window cut into a finished
 * face. The functions return markup and leave the stacking to their caller, while gradients and
 * masks come from the field's `defs`. A look with light ink counts as dark here, and that one test
 * sets the strength of the veils, the panel glow and the sheen.
 */
import { isLight, mix } from '../drawing/colours.ts';
import { stop, type Stop } from '../drawing/Defs.ts';
import { box, fill, oval, stroke } from '../drawing/svg.ts';
import { metal } from './cardFrame.ts';
import type { Field } from './Field.ts';
import { motifs } from './motifs.ts';
import { outlinePath } from './outline.ts';
import { seasonPatterns, type PatternName } from './seasonPatterns.ts';
import type { CardForm } from './seasonShapes.ts';

const cover = ({ width, height }: Field, paint: string, opacity?: number) =>
  fill(box(0, 0, width, height), paint, opacity);

const isDark = ({ look }: Field) => isLight(look.ink);

/** The colours and the motif of a look over the whole field. */
export function paintField(field: Field, pattern: PatternName): string {
  const { defs, look, focus } = field;
  // `toReversed` copies, so the look that cards share keeps its order. The light colour comes
  // first and lies at the focus.
  const background = defs.radial(focus, 540, look.field.toReversed());
  if (look.motif !== 'plain' && look.motif !== 'season')
    return cover(field, background) + motifs[look.motif](field);
  const patterned = cover(field, background) + seasonPatterns[pattern](field);
  if (look.motif === 'plain') return patterned + cover(field, background, 0.66);
  return patterned + fill(oval(...focus, 260), defs.glow(look.accent, 0.6));
}

/** Weakens the motif behind rating and position, and where old seasons have the name. */
export function veils(field: Field, season: number): string {
  const { defs, look, width, height } = field;
  const [calm, strength] = isDark(field)
    ? [mix(look.field[0], look.field[1], 0.45), 0.8]
    : [look.field[1], 0.45];
  // Full strength holds up to 0.62 of the way and then fades out. The left veil spans 0.56 of the
  // width, so it begins to weaken at about 0.35 of it.
  const fading = [stop(calm, strength), stop(calm, strength, 0.62), stop(calm, 0)];
  const left = cover(field, defs.linear([0, 0], [width * 0.56, 0], fading));
  return season > 15 ? left : left + cover(field, defs.down(0, height * 0.38, fading));
}

function trim({ defs, look, width }: Field, y: number): string {
  return (
    fill(box(0, y - 1, width, 7), look.frame[0], 0.7) +
    fill(box(0, y, width, 4.5), metal(defs, look.frame, [0, 0], [width, 0]))
  );
}

function ribbon({ defs, look, width, height }: Field, [from, to]: readonly [number, number]): string {
  const [left, right, end] = [from * width, to * width, height * 0.74];
  const outline = `M${left} 0H${right}V${end}L${(left + right) / 2} ${end - 36}L${left} ${end}Z`;
  // The order matters: the fill hides the inner half of the faint wide stroke, and the 3.5 stroke
  // leaves 1.25 of the dark one visible on either side.
  return (
    stroke(outline, look.frame[0], 14, 0.2) +
    fill(outline, defs.down(0, end, look.panel)) +
    stroke(outline, look.frame[0], 6) +
    stroke(outline, look.frame[1], 3.5)
  );
}

function panel(field: Field, { ledge: share, softLedge }: CardForm): string {
  const { defs, look, width, height } = field;
  const [top, bottom] = look.panel;
  const ledge = share * height;
  const glow = fill(
    oval(width / 2, height, width * 0.55, height * 0.17),
    defs.glow(look.accent, isDark(field) ? 0.3 : 0.5),
  );
  const plate =
    fill(box(0, ledge, width, height), defs.down(ledge, height, [stop(top, 0.95), stop(bottom, 0.86)])) +
    glow;
  const above = (reach: number, stops: Stop[]) =>
    fill(box(0, ledge - reach, width, reach), defs.down(ledge - reach, ledge, stops));
  if (!softLedge)
    return above(60, [stop(look.frame[0], 0), stop(look.frame[0], 0.18)]) + plate + trim(field, ledge);
  // The strip ends at 0.95, the opacity at which the plate starts, so the two join without a
  // visible edge.
  return above(90, [stop(top, 0), stop(top, 0.5), stop(top, 0.92), stop(top, 0.95)]) + plate;
}

/** The surfaces behind the name and the stats. */
export function plates(field: Field, form: CardForm): string {
  const { defs, look, width, height } = field;
  const fadingInk = [0, 0.4, 0.4, 0].map((opacity) => stop(look.ink, opacity));
  const rule = (y: number) =>
    fill(box(0, y * height, width, 2), defs.linear([64, 0], [width - 64, 0], fadingInk));
  const header = (bottom: number) =>
    fill(box(0, 0, width, bottom), look.panel[0], 0.85) + trim(field, bottom);
  // Later entries cover earlier ones, so the ribbon hangs over header and ledge. A share of 0
  // counts as absent.
  return [
    panel(field, form),
    ...(form.rules ?? []).map(rule),
    form.header ? header(form.header * height) : '',
    form.ribbon ? ribbon(field, form.ribbon) : '',
  ].join('');
}

export function sheen(field: Field): string {
  const { defs, look, width, height } = field;
  // For a light look with a motif the peaks are 0.3 and 0.8 × 0.3 = 0.24. The offsets 0.26 and
  // 0.262 lie so close together that the streak ends in a sharp edge.
  const strength = isDark(field) ? 0.07 : look.motif === 'plain' ? 0.12 : 0.3;
  const streak = (share: number, offset: number) => stop('#ffffff', share * strength, offset);
  const stops = [
    streak(0, 0.1),
    streak(1, 0.26),
    streak(0, 0.262),
    streak(0, 0.62),
    streak(0.8, 0.74),
    streak(0, 0.742),
  ];
  return cover(field, defs.linear([0, 0], [width, height * 0.9], stops));
}

/** Cuts a framed pane of tinted glass into the card's face. */
export function withWindow(field: Field, face: string, outline: string): string {
  const { defs, look, width, height } = field;
  const pane = outlinePath(outline, [0, 0, width, height]);
  // White keeps the face and black removes it. With black at 0.87, about 13 % of the face stays
  // visible in the pane.
  const glazed = defs.mask(cover(field, '#ffffff') + fill(pane, '#000000', 0.87), face);
  return (
    glazed +
    stroke(pane, look.frame[0], 9) +
    stroke(pane, metal(defs, look.frame, [0, 0], [width, height]), 6)
  );
}
