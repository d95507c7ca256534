import { Random } from '../../base/Random.ts';
import { isLight, mix } from '../drawing/colours.ts';
import { Defs } from '../drawing/Defs.ts';
import { box, fill, group, oval, repeat, roundedBox, stroke, type Drawing } from '../drawing/svg.ts';
import { jewel, metal, moulding } from './cardFrame.ts';
import type { Field } from './Field.ts';
import type { Look } from './looks.ts';
import { motifs } from './motifs.ts';
import { outlinePath, type Bounds } from './outline.ts';
import { seasonPatterns } from './seasonPatterns.ts';
import { seasonShapes, type CardForm, type SeasonShape } from './seasonShapes.ts';

const WIDTH = 644;

export const cardSize = ({ ratio }: CardForm) => ({ width: WIDTH, height: Math.round(WIDTH / ratio) });

/** The colours and the motif of a look over the whole field. */
export function paintField(field: Field, pattern: SeasonShape['pattern']): string {
  const { defs, look, focus, width, height } = field;
  const ground = fill(box(0, 0, width, height), defs.radial(focus, 540, look.field.toReversed()));
  if (look.motif === 'plain') return ground + group({ opacity: 0.3 }, seasonPatterns[pattern](field));
  if (look.motif !== 'season') return ground + motifs[look.motif](field);
  const halo = fill(oval(...focus, 250), defs.glow(look.accent, isLight(look.ink) ? 0.3 : 0.7));
  return ground + group({ opacity: isLight(look.ink) ? 0.72 : 1 }, seasonPatterns[pattern](field)) + halo;
}

/** Calms the motif where rating and position stand, and where old seasons put the name. */
function veils({ defs, look, width, height }: Field, season: number): string {
  const calm = isLight(look.ink)
    ? mix(look.field[0], look.field[1], 0.45)
    : mix(look.field[1], look.field[2], 0.3);
  const fading = (reach: number) =>
    [
      [calm, 0.8, 0],
      [calm, 0.76, reach],
      [calm, 0, 1],
    ] as const;
  const left = fill(box(0, 0, width, height), defs.linear([0, 0], [width * 0.56, 0], fading(0.6)));
  if (season > 15) return left;
  return left + fill(box(0, 0, width, height), defs.down(0, height * 0.38, fading(0.55)));
}

function plates(field: Field, form: CardForm): string {
  const { defs, look, width, height } = field;
  const trim = metal(defs, look.frame, [0, 0], [width, 0]);
  const edge = (y: number) =>
    fill(box(0, y - 1, width, 6), look.frame[0], 0.55) + fill(box(0, y, width, 3.5), trim);
  const ledge = form.ledge * height;
  const [top, bottom] = look.panel;
  const ruleInk = defs.linear(
    [width * 0.1, 0],
    [width * 0.9, 0],
    [
      [look.ink, 0],
      [look.ink, 0.4],
      [look.ink, 0.4],
      [look.ink, 0],
    ],
  );
  const parts = [
    fill(
      box(0, ledge, width, height),
      defs.down(ledge, height, [
        [top, 0.9],
        [bottom, 0.94],
      ]),
    ),
    edge(ledge),
    ...(form.rules ?? []).map((y) => fill(box(0, y * height, width, 2), ruleInk)),
  ];
  if (form.header)
    parts.push(fill(box(0, 0, width, form.header * height), top, 0.85), edge(form.header * height));
  if (form.ribbon) {
    const [left, right] = [form.ribbon[0] * width, form.ribbon[1] * width];
    const ribbon = `M${left} 0H${right}V${height * 0.74}L${(left + right) / 2} ${height * 0.7}L${left} ${height * 0.74}Z`;
    parts.push(fill(ribbon, defs.down(0, height * 0.8, [top, bottom])), stroke(ribbon, look.frame[1], 4));
  }
  return parts.join('');
}

function sheen({ defs, look, width, height }: Field): string {
  const strength = isLight(look.ink) ? 0.09 : look.motif === 'plain' ? 0.14 : 0.36;
  const streak = (share: number, offset: number) => ['#ffffff', share * strength, offset] as const;
  const stops = [
    streak(0, 0.1),
    streak(1, 0.26),
    streak(0, 0.262),
    streak(0, 0.6),
    streak(0.8, 0.74),
    streak(0, 0.86),
  ];
  return fill(box(0, 0, width, height), defs.linear([0, 0], [width, height * 0.9], stops));
}

/** A mask that lets the flag behind the card through, most of all in the middle of the window. */
function windowMask({ width, height }: Field, [left, top, right, bottom]: Bounds): string {
  const pane = (index: number) => {
    const inset = index * 5;
    return fill(
      roundedBox(left + inset, top + inset, right - left - 2 * inset, bottom - top - 2 * inset, 24),
      '#000000',
      0.15,
    );
  };
  return fill(box(0, 0, width, height), '#ffffff') + repeat(10, pane);
}

export function drawCardArt(season: string, look: Look, formName: 'regular' | 'tiny'): Drawing {
  const shape = seasonShapes[season]!;
  const form = shape[formName];
  const size = cardSize(form);
  const { width, height } = size;
  const inPixels = ([left, top, right, bottom]: Bounds): Bounds => [
    left * width,
    top * height,
    right * width,
    bottom * height,
  ];
  const defs = new Defs();
  const random = new Random(`${season} ${look.motif}`);
  const field: Field = {
    defs,
    random,
    look,
    ...size,
    focus: [form.faceX * width, form.ledge * height - 235],
  };
  const bounds = inPixels(form.bounds);
  const outline = outlinePath(shape.outline, bounds);
  const face =
    paintField(field, shape.pattern) + veils(field, Number(season)) + plates(field, form) + sheen(field);
  return defs.finish(
    size,
    defs.clip(
      outline,
      form.window ? defs.mask(windowMask(field, inPixels(form.window)), face) : face,
      moulding(defs, outline, look, shape.frame * (formName === 'tiny' ? 1.15 : 1), size),
    ),
    shape.jewel ? jewel(shape.jewel, look, [width / 2, bounds[1] + 26]) : '',
  );
}
