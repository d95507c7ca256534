import type { PlayerList } from '../../../api/generated/playerFragments';
import { OWN_CHEMISTRY_STYLE } from '../../../cards/cardColors';
import { getCardAspectRation } from '../../../cards/cardGeometry';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect, identityTransform, newFrame, offsetRect, type Transform } from '../geometry';
import type { PlayerCard } from '../layers';
import { makePlayerCard } from './playerCard';

export type CardLayer = Layer<'lightPlayer'>;

/** Twice the width at which a new card is shown, so that the card stays sharp when the user enlarges it. */
const CARD_WIDTH = 429.32;
const INITIAL_SCALE = 0.5;
const STAGGER = 20;

export const aspectRatioOf = ({ player, squadCard }: PlayerCard) =>
  getCardAspectRation(player.season, squadCard);

const sizeOf = (card: PlayerCard) => ({ width: CARD_WIDTH, height: CARD_WIDTH / aspectRatioOf(card) });

/** How far right and down from the panel's centre a new card goes, so that it doesn't hide another one. */
export function freeOffset(document: ContentCreatorStore, first = 0): number {
  const cards = [...document.items('lightPlayer'), ...document.items('editablePlayer')];
  const places = cards.map(({ record: { frame, trans } }) => {
    const centred = centerRect(document.paneSize, frame);
    return { x: frame.x + trans.x - centred.x, y: frame.y + trans.y - centred.y };
  });
  let offset = first;
  while (places.some(({ x, y }) => Math.hypot(x - offset, y - offset) < STAGGER / 2)) offset += STAGGER;
  return offset;
}

/** The offsets at which the cards were added. The user may have moved them since. */
const initialOffsets = new WeakMap<CardLayer, number>();

/** The offset next to where the selected card was added, or else the newest one. */
function offsetOfNext(document: ContentCreatorStore): number {
  const neighbour = document.activeOf('lightPlayer') ?? document.items('lightPlayer').at(-1);
  if (!neighbour) return freeOffset(document);
  const beside = (initialOffsets.get(neighbour) ?? 0) + STAGGER;
  // The centre of the new card must stay on the panel.
  return freeOffset(document, beside < document.imageInitialSize ? beside : 0);
}

export function makePlayer(document: ContentCreatorStore, player: PlayerList): CardLayer {
  const offset = offsetOfNext(document);
  const card = makePlayerCard(player, OWN_CHEMISTRY_STYLE);
  const layer = document.add({
    kind: 'lightPlayer',
    card,
    infoDisabled: true,
    opacity: 1,
    frame: centerRect(document.paneSize, sizeOf(card)),
    trans: { ...identityTransform(), x: offset, y: offset, scale: INITIAL_SCALE },
  });
  initialOffsets.set(layer, offset);
  return layer;
}

/** Edits the current card, which may have changed since a picker was opened for it. */
export function changeCard(layer: CardLayer, edit: (card: PlayerCard) => PlayerCard): void {
  layer.update({ card: edit(layer.record.card) });
}

export function replacePlayer(layer: CardLayer, player: PlayerList): void {
  changeCard(layer, ({ squadCard }) => ({ ...makePlayerCard(player, OWN_CHEMISTRY_STYLE), squadCard }));
}

/** Switches between the regular and the short form. */
export function toggleCardVersion(layer: CardLayer): void {
  const card = { ...layer.record.card, squadCard: !layer.record.card.squadCard };
  layer.update({ card, frame: newFrame(layer.record.frame, sizeOf(card)) });
}

/**
 * Moves a scale above 1 into the frame, so that the card renders at its new size. An enlarged view is
 * blurred.
 */
export function frameChanged(layer: CardLayer, trans: Transform): void {
  if (trans.scale <= 1) return layer.update({ trans });
  layer.update({
    frame: offsetRect(layer.record.frame, trans.x, trans.y, trans.scale, 1, 1),
    trans: { ...trans, x: 0, y: 0, scale: 1 },
  });
}

/** Gives all cards of the same kind the size of `model`. Each keeps its position and rotation. */
export function resizeAll(document: ContentCreatorStore, model: CardLayer | Layer<'editablePlayer'>): void {
  const { width, height } = model.record.frame;
  const { scale, scaleX, scaleY } = model.record.trans;
  for (const layer of document.items(model.record.kind)) {
    const { frame, trans } = layer.record;
    layer.update({ frame: { ...frame, width, height }, trans: { ...trans, scale, scaleX, scaleY } });
  }
}
