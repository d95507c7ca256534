import type { PlayerList } from '../../../api/generated/playerFragments';
import { OWN_CHEMISTRY_STYLE } from '../../../cards/cardColors';
import { getCardAspectRation } from '../../../cards/cardGeometry';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect, identityTransform, newFrame, offsetRect, type Transform } from '../geometry';
import type { PlayerCard } from '../layers';
import { makePlayerCard } from './playerCard';

export type CardLayer = Layer<'lightPlayer'>;

/** Twice what is shown at first, so that the card is still sharp when it is pinched larger. */
const CARD_WIDTH = 429.32;
const FIRST_SCALE = 0.5;
const STAGGER = 20;

export const aspectRatioOf = ({ player, squadCard }: PlayerCard) =>
  getCardAspectRation(player.season, squadCard);

const sizeOf = (card: PlayerCard) => ({ width: CARD_WIDTH, height: CARD_WIDTH / aspectRatioOf(card) });

/** How far from the panel's centre a new card goes, to the right and down, so that it covers no other exactly. */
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

/** The offsets at which the cards were put down, wherever they have been moved since. */
const firstOffsets = new WeakMap<CardLayer, number>();

/** Beside the place of the selected card, or of the newest. */
function offsetOfNext(document: ContentCreatorStore): number {
  const neighbour = document.activeOf('lightPlayer') ?? document.items('lightPlayer').at(-1);
  if (!neighbour) return freeOffset(document);
  const beside = (firstOffsets.get(neighbour) ?? 0) + STAGGER;
  // Its middle stays on the panel.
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
    trans: { ...identityTransform(), x: offset, y: offset, scale: FIRST_SCALE },
  });
  firstOffsets.set(layer, offset);
  return layer;
}

/** Edits the card as it is now, which may be long after a picker was opened for it. */
export function changeCard(layer: CardLayer, edit: (card: PlayerCard) => PlayerCard): void {
  layer.update({ card: edit(layer.record.card) });
}

export function replacePlayer(layer: CardLayer, player: PlayerList): void {
  changeCard(layer, ({ squadCard }) => ({ ...makePlayerCard(player, OWN_CHEMISTRY_STYLE), squadCard }));
}

/** Between the regular form and the short one. */
export function toggleCardVersion(layer: CardLayer): void {
  const card = { ...layer.record.card, squadCard: !layer.record.card.squadCard };
  layer.update({ card, frame: newFrame(layer.record.frame, sizeOf(card)) });
}

/** An enlarged view is blurred, so a scale above 1 goes into the frame and the card is drawn anew. */
export function frameChanged(layer: CardLayer, trans: Transform): void {
  if (trans.scale <= 1) return layer.update({ trans });
  layer.update({
    frame: offsetRect(layer.record.frame, trans.x, trans.y, trans.scale, 1, 1),
    trans: { ...trans, x: 0, y: 0, scale: 1 },
  });
}

/** Gives all cards of its kind this one's size. Each keeps its place and its turn. */
export function resizeAll(document: ContentCreatorStore, model: CardLayer | Layer<'editablePlayer'>): void {
  const { width, height } = model.record.frame;
  const { scale, scaleX, scaleY } = model.record.trans;
  for (const layer of document.items(model.record.kind)) {
    const { frame, trans } = layer.record;
    layer.update({ frame: { ...frame, width, height }, trans: { ...trans, scale, scaleX, scaleY } });
  }
}
