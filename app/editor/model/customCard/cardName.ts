// A card's name keeps to one line, since a second would lie over the stats. A long one is scaled down instead.
import type { Size } from '../../../core/geometry';
import type { Layer } from '../DraggableItemStore';
import { changeText } from '../text/texts';

/** A width at which no text of a card wraps. */
export const ONE_LINE = 100_000;

/** What lies between the rims. The tiny form's art may be narrower than its card, so the height counts too. */
const nameRoom = ({ width, height }: Size) => Math.min(0.76 * width, 0.57 * height);

/** The largest scale at which a name of this width stays on the card. */
export const nameScale = (name: Size, card: Size) => nameRoom(card) / name.width;

export async function changeName(layer: Layer<'text'>, name: string, card: Size): Promise<void> {
  const before = layer.record;
  await changeText(layer, name.trim().replace(/\s+/g, ' '), ONE_LINE);
  // A size that the user gave it lasts; one that a long name forced on it doesn't.
  const wasSqueezed = Math.abs(before.trans.scale - nameScale(before.frame, card)) < 0.001;
  const wanted = wasSqueezed ? Math.max(1, before.trans.scale) : before.trans.scale;
  const { frame, trans } = layer.record;
  layer.update({ trans: { ...trans, scale: Math.min(wanted, nameScale(frame, card)) } });
}
