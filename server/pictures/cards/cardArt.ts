import { layoutOf } from '../../../app/cards/seasonLayouts.ts';
import type { Season } from '../../../app/game/seasons.ts';
import { Random } from '../../base/Random.ts';
import { Defs } from '../drawing/Defs.ts';
import type { Drawing } from '../drawing/svg.ts';
import { jewel, moulding } from './cardFrame.ts';
import { paintField, plates, sheen, veils, withWindow } from './cardLayers.ts';
import type { Field } from './Field.ts';
import type { Look } from './looks.ts';
import { outlinePath } from './outline.ts';
import { seasonShapes } from './seasonShapes.ts';

const WIDTH = 644;

export function drawCardArt(season: string, look: Look, formName: 'regular' | 'tiny'): Drawing {
  const shape = seasonShapes[season as Season];
  const form = shape[formName];
  const ratio = layoutOf(season)[formName === 'regular' ? 'regularRatio' : 'shortRatio'];
  const size = { width: WIDTH, height: Math.round(WIDTH / ratio) };
  const { width, height } = size;
  const defs = new Defs();
  const random = new Random(`${season} ${look.motif}`);
  const field: Field = {
    defs,
    random,
    look,
    ...size,
    focus: [form.faceX * width, form.ledge * height - 235],
  };
  const [left, top, right, bottom] = form.bounds;
  const outline = outlinePath(shape.outline, [left * width, top * height, right * width, bottom * height]);
  const face =
    paintField(field, shape.pattern) + veils(field, Number(season)) + plates(field, form) + sheen(field);
  return defs.finish(
    size,
    defs.clip(
      outline,
      form.window ? withWindow(field, face, form.window) : face,
      moulding(defs, outline, look, shape.frame, size),
    ),
    shape.jewel ? jewel(shape.jewel, look, [width / 2, top * height + 26]) : '',
  );
}
