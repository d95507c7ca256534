// A custom card as a layer of the outer document.
import type { PlayerList } from '../../../api/generated/playerFragments';
import type { Size } from '../../../core/geometry';
import type { ContentCreatorStore, NewLayer } from '../ContentCreatorStore';
import { isKind, type Layer } from '../DraggableItemStore';
import { centerRect, fitRect, identityTransform } from '../geometry';
import type { EditablePlayerDraggable, LayerRecord } from '../layers';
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

export const createPlayer = (panel: Panel, card: EditedCard) =>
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

/** Puts the card into the custom card that it was made from. Any other layer that it was made from gives way. */
export function setEditedPlayer(document: ContentCreatorStore, card: EditedCard, origin?: Layer): void {
  if (isKind(origin, 'editablePlayer')) {
    const { tinyCard, trans } = origin.store;
    const otherForm = !tinyCard !== !card.tinyCard;
    return origin.update({ ...card, ...(otherForm && placed(document, card.playerEditor.paneSize, trans)) });
  }
  if (origin) document.delete(origin);
  document.add(createPlayer(document, card));
}
