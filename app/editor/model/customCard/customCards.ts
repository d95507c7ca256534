// A custom card as a layer of the outer document.
import type { PlayerList } from '../../../api/generated/playerFragments';
import { calculateViewSize, type Size } from '../../../core/geometry';
import type { ContentCreatorStore, NewLayer } from '../ContentCreatorStore';
import { isKind, type Layer } from '../DraggableItemStore';
import { centerRect, fitRect, identityTransform, newFrame } from '../geometry';
import type { EditablePlayerDraggable, LayerRecord, PlayerDraggable } from '../layers';
import type { CardStart } from './CardEditStore';
import { withShownStats } from './cardTexts';

/** What the card editor makes. */
export type EditedCard = Pick<EditablePlayerDraggable, 'source' | 'playerEditor' | 'player' | 'tinyCard'>;

type Panel = Pick<ContentCreatorStore, 'paneSize' | 'imageInitialSize'>;

/** In the middle of the panel, and scaled down to the size of a new picture. */
function placed({ paneSize, imageInitialSize }: Panel, card: Size, trans = identityTransform()) {
  const scale = fitRect(card.height, card.width, imageInitialSize).width / card.width;
  return { frame: centerRect(paneSize, card), trans: { ...trans, scale } };
}

/** Where the ready-made card stands, and as large as it shows. */
function inPlaceOf({ frame, trans, opacity, infoDisabled }: PlayerDraggable, card: Size) {
  const { width } = calculateViewSize(frame.width, frame.height, card.width / card.height);
  const scale = (trans.scale * width) / card.width;
  return { frame: newFrame(frame, card), trans: { ...trans, scale }, opacity, infoDisabled };
}

const createPlayer = (panel: Panel, card: EditedCard) =>
  ({
    kind: 'editablePlayer',
    opacity: 1,
    infoDisabled: true,
    ...card,
    ...placed(panel, card.playerEditor.paneSize),
  }) satisfies NewLayer<'editablePlayer'>;

/** What the card editor begins with: a card of either kind, or a player who takes its place. */
export function cardToEdit(origin: LayerRecord | undefined, player?: PlayerList): CardStart | undefined {
  if (origin?.kind === 'editablePlayer') return player ? { player, tinyCard: origin.tinyCard } : origin;
  if (origin?.kind === 'lightPlayer') return { player: withShownStats(origin.card.player) };
  return player && { player };
}

/** Puts the card into the custom card that it was made from. A ready-made one gives way to a new layer. */
export function setEditedPlayer(document: ContentCreatorStore, card: EditedCard, origin?: Layer): void {
  const { paneSize } = card.playerEditor;
  if (isKind(origin, 'editablePlayer')) {
    const { tinyCard, trans } = origin.store;
    const otherForm = !tinyCard !== !card.tinyCard;
    return origin.update({ ...card, ...(otherForm && placed(document, paneSize, trans)) });
  }
  const place = isKind(origin, 'lightPlayer') ? inPlaceOf(origin.store, paneSize) : undefined;
  if (origin) document.delete(origin);
  document.add({ ...createPlayer(document, card), ...place });
}
