import { connectionsByName, formationByName, isStarter } from '../../../game/tables';
import { withChemistry } from '../../../squad/model/cardOperations';
import type { EditedSquad } from '../../../squad/model/EditedSquad';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect, offsetRect } from '../geometry';
import type { LayerSquad, SquadDraggable } from '../layers';

/** Of the panel's sides. */
const NEW_SQUAD_SIZE = 0.8;

/** With an id the layer stays empty until its view has loaded that squad. */
export function makeSquad(document: ContentCreatorStore, squadId?: string): Layer<'squad'> {
  const { width, height } = document.paneSize;
  return document.add({
    kind: 'squad',
    frame: centerRect(document.paneSize, { width: NEW_SQUAD_SIZE * width, height: NEW_SQUAD_SIZE * height }),
    squad: { formation: '433', cards: [], newChemistry: true },
    squadId,
    smallCard: true,
    sizeMultiplier: 1,
    showManager: false,
    hideChemistry: false,
    hidePositions: false,
    transparentBackground: false,
  });
}

/** Takes the server's squad, unless the layer has been edited since it asked. */
export function setSquad(layer: Layer<'squad'>, loaded: LayerSquad & { id: string }): void {
  if (layer.record.squadId !== loaded.id) return;
  const { formation, cards, newChemistry, managerNation, managerLeague } = loaded;
  layer.update({ squad: { formation, cards, newChemistry, managerNation, managerLeague } });
}

/** The squad as the pitch draws it, with its chemistry worked out. */
export function lineUpOf(squad: LayerSquad): Pick<EditedSquad, 'cards' | 'context'> {
  const context = {
    formation: formationByName(squad.formation),
    connections: connectionsByName(squad.formation),
    newChemistry: squad.newChemistry ?? false,
    managerNation: squad.managerNation ?? '',
    managerLeague: squad.managerLeague ?? '',
  };
  // The bench isn't shown, so a player on it must not count as one whom the squad has already.
  return { context, cards: withChemistry(squad.cards.filter(isStarter), context) };
}

/** Edits change the layer's own copy, and end its following the saved squad. */
export const editedSquad = (layer: Layer<'squad'>): EditedSquad => ({
  editable: true,
  get cards() {
    return lineUpOf(layer.record.squad).cards;
  },
  get context() {
    return lineUpOf(layer.record.squad).context;
  },
  edit(change) {
    // The pitch marks the cards that a squad screen has yet to save. Here the mark would be posted.
    const cards = change.cards?.map((card) => ({ ...card, temp: false }));
    layer.update({
      squadId: undefined,
      squad: { ...layer.record.squad, ...change, ...(cards && { cards }) },
    });
  },
});

/** The scale goes into the frame, so that the pitch is drawn anew in its size. */
export function onResized(layer: Layer<'squad'>, { frame, trans }: Pick<SquadDraggable, 'frame' | 'trans'>) {
  layer.update({
    frame: offsetRect(frame, 0, 0, trans.scale, trans.scaleX, trans.scaleY),
    trans: { ...trans, scale: 1, scaleX: 1, scaleY: 1 },
  });
}

export function calcCardSize(width: number, record: Pick<SquadDraggable, 'smallCard' | 'sizeMultiplier'>) {
  const cardWidth = (record.sizeMultiplier * width) / (record.smallCard ? 4.4 : 5);
  return { cardWidth, cardHeight: record.smallCard ? 1.2 * cardWidth : cardWidth / 0.71555 };
}
