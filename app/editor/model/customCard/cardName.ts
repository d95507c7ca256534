// A card's name stays on one line, because a second one would cover the stats. A long name is scaled down.
import type { Size } from '../../../core/geometry';
import type { Layer } from '../DraggableItemStore';
import { changeText } from '../text/texts';

/** A width at which no text of a card wraps. */
export const ONE_LINE = 100_000;

/** It depends on the height too, because the art of a tiny card can be narrower than the card. */
const maxNameWidth = ({ width, height }: Size) => Math.min(0.76 * width, 0.57 * height);

/** The largest scale at which a name of this size fits on the card. */
export const nameScale = (name: Size, card: Size) => maxNameWidth(card) / name.width;

export async function changeName(layer: Layer<'text'>, name: string, card: Size): Promise<void> {
  const before = layer.record;
  await changeText(layer, name.trim().replace(/\s+/g, ' '), ONE_LINE);
  // Keep a scale that the user has chosen, but not one that was needed only for a long name.
  const wasSqueezed = Math.abs(before.trans.scale - nameScale(before.frame, card)) < 0.001;
  const wanted = wasSqueezed ? Math.max(1, before.trans.scale) : before.trans.scale;
  const { frame, trans } = layer.record;
  layer.update({ trans: { ...trans, scale: Math.min(wanted, nameScale(frame, card)) } });
}
