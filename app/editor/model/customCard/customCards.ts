// A custom card as a layer of the outer document.
import type { PlayerList } from '../../../api/generated/playerFragments';
import { calculateViewSize, type Size } from '../../../core/geometry';
import { freeOffset } from '../card/cardLayers';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import { isKind, type Layer } from '../DraggableItemStore';
import { centerRect, fitRect, identityTransform, newFrame } from '../geometry';
import type { EditablePlayerDraggable, LayerRecord, PlayerDraggable } from '../layers';
import type { CardStart } from './CardEditStore';
import { withShownStats } from './cardTexts';

/** What the card editor makes. */
export type EditedCard = Pick<EditablePlayerDraggable, 'source' | 'playerEditor' | 'player' | 'tinyCard'>;

/** Shows the card in the size of a new picture. */
const scaleOfNew = ({ imageInitialSize }: ContentCreatorStore, card: Size) =>
  fitRect(card.height, card.width, imageInitialSize).width / card.width;

/** Where the ready-made card stands, and as large as it shows. */
function inPlaceOf({ frame, trans, opacity, infoDisabled }: PlayerDraggable, card: Size) {
  const { width } = calculateViewSize(frame.width, frame.height, card.width / card.height);
  const scale = (trans.scale * width) / card.width;
  return { frame: newFrame(frame, card), trans: { ...trans, scale }, opacity, infoDisabled };
}

function besideOthers(document: ContentCreatorStore, card: Size) {
  const offset = freeOffset(document);
  return {
    frame: centerRect(document.paneSize, card),
    trans: { ...identityTransform(), x: offset, y: offset, scale: scaleOfNew(document, card) },
  };
}

/** What the card editor begins with: a card of either kind, or a player who takes its place. */
export function cardToEdit(origin: LayerRecord | undefined, player?: PlayerList): CardStart | undefined {
  if (origin?.kind === 'editablePlayer') return player ? { player, tinyCard: origin.tinyCard } : origin;
  if (origin?.kind === 'lightPlayer') {
    const { card } = origin;
    return { player: withShownStats(card.player), tinyCard: card.squadCard, look: card };
  }
  return player && { player };
}

/** Puts the card into the custom card that it was made from. A ready-made one gives way to a new layer. */
export function setEditedPlayer(document: ContentCreatorStore, card: EditedCard, origin?: Layer): void {
  const { paneSize } = card.playerEditor;
  if (isKind(origin, 'editablePlayer')) {
    const { frame, tinyCard, trans } = origin.record;
    const otherForm = !tinyCard !== !card.tinyCard && {
      frame: newFrame(frame, paneSize),
      trans: { ...trans, scale: scaleOfNew(document, paneSize) },
    };
    return origin.update({ ...card, ...otherForm });
  }
  const place = isKind(origin, 'lightPlayer')
    ? inPlaceOf(origin.record, paneSize)
    : besideOthers(document, paneSize);
  if (origin) document.delete(origin);
  document.add({ kind: 'editablePlayer', opacity: 1, infoDisabled: true, ...card, ...place });
}
