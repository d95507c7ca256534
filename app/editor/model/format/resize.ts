import type { Size } from '../../../core/geometry';
import type { LayerRecord } from '../layers';

/** The same layer on a panel of another size. */
export function resizePanelForItem(record: LayerRecord, from: Size, to: Size): LayerRecord {
  const [fx, fy] = [to.width / from.width, to.height / from.height];
  const { frame, trans } = record;
  const resized = {
    ...record,
    frame: { x: frame.x * fx, y: frame.y * fy, width: frame.width * fx, height: frame.height * fy },
    trans: { ...trans, x: trans.x * fx, y: trans.y * fy },
  };
  if (resized.kind !== 'text') return resized;
  // With its old font size, the text would wrap differently.
  const font = resized.font.clone();
  font.setSize(font.size * fx);
  return { ...resized, font };
}
