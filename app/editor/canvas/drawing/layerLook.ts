import type { Rect } from '../../model/geometry';
import type { LayerRecord } from '../../model/layers';
import { basicShapeSize } from '../../model/shape/shapes';
import { layoutScale } from '../../model/text/typesetting';

/** Equal for two records that draw the same in their frames, wherever those stand and however clear they are. */
export function lookOf(record: LayerRecord): string {
  const { width, height } = record.frame;
  const font = record.kind === 'text' ? record.font.serialize() : undefined;
  const unseen = { id: 0, order: 0, trans: 0, opacity: 0, playerEditor: 0, player: 0 };
  return JSON.stringify({ ...record, ...unseen, font, frame: [width, height] });
}

/** A blur has faded out after so many of its deviations. */
const BLUR_REACH = 3;

/** How far a drawing reaches out of its frame, without its shadow. */
function overhang(record: LayerRecord, unit: number): number {
  if (record.kind !== 'text') return unit * (4 + 1.25 * (record.border?.width ?? 0));
  // The flourish of a letter, or the line of a bubble, which is stretched with the bubble.
  const line = record.background ? unit * 2 * (record.background.border?.width ?? 0) : 0;
  return Math.max(0.6 * record.font.size, line);
}

/** The frame, with room for all that a drawing puts outside it. */
export function drawnBounds(record: LayerRecord): Rect {
  const { x, y, width } = record.frame;
  const height = record.kind === 'shape' && record.type === 'circle' ? width : record.frame.height;
  const shadow = record.shadow?.opacity ? record.shadow : { offsetX: 0, offsetY: 0, blur: 0 };
  // Pictures measure border and blur by their size, and an arrow its outline.
  const unit = Math.max(1, width / basicShapeSize, height / basicShapeSize);
  const around = overhang(record, unit) + unit * BLUR_REACH * shadow.blur;
  const reach = (offset: number, side: number) =>
    around + Math.abs(offset) * (record.kind === 'text' ? Math.max(1, layoutScale(record.font)) : side / 100);
  const [across, down] = [reach(shadow.offsetX, width), reach(shadow.offsetY, record.frame.height)];
  return { x: x - across, y: y - down, width: width + 2 * across, height: height + 2 * down };
}
