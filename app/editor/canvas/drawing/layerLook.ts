import type { Rect } from '../../model/geometry';
import type { LayerRecord } from '../../model/layers';
import { basicShapeSize } from '../../model/shape/shapes';
import { layoutScale } from '../../model/text/typesetting';

/** A key of a layer's look. Two records with the same key differ at most in their position and opacity. */
export function lookOf(record: LayerRecord): string {
  const { width, height } = record.frame;
  const font = record.kind === 'text' ? record.font.serialize() : undefined;
  const ignored = { id: 0, order: 0, trans: 0, opacity: 0, playerEditor: 0, player: 0 };
  return JSON.stringify({ ...record, ...ignored, font, frame: [width, height] });
}

/** A blur is visible up to this many times its standard deviation. */
const BLUR_REACH = 3;

/** How far a drawing extends beyond its frame, without its shadow. */
function overhang(record: LayerRecord, unit: number): number {
  if (record.kind !== 'text') return unit * (4 + 1.25 * (record.border?.width ?? 0));
  // The flourish of a letter, or the border of a bubble, which is scaled with the bubble.
  const bubbleBorder = record.background ? unit * 2 * (record.background.border?.width ?? 0) : 0;
  return Math.max(0.6 * record.font.size, bubbleBorder);
}

/** The frame, enlarged by everything that is drawn outside it. */
export function drawnBounds(record: LayerRecord): Rect {
  const { x, y, width } = record.frame;
  const height = record.kind === 'shape' && record.type === 'circle' ? width : record.frame.height;
  const shadow = record.shadow?.opacity ? record.shadow : { offsetX: 0, offsetY: 0, blur: 0 };
  // The border and the blur of a picture scale with its size, and so does the outline of an arrow.
  const unit = Math.max(1, width / basicShapeSize, height / basicShapeSize);
  const around = overhang(record, unit) + unit * BLUR_REACH * shadow.blur;
  const reach = (offset: number, side: number) =>
    around + Math.abs(offset) * (record.kind === 'text' ? Math.max(1, layoutScale(record.font)) : side / 100);
  const [across, down] = [reach(shadow.offsetX, width), reach(shadow.offsetY, record.frame.height)];
  return { x: x - across, y: y - down, width: width + 2 * across, height: height + 2 * down };
}
