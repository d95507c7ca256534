import { connectionsByName, formationByName, isStarter } from '../../../game/tables';
import { withChemistry } from '../../../squad/model/cardOperations';
import type { EditedSquad } from '../../../squad/model/EditedSquad';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect, offsetRect } from '../geometry';
import type { LayerSquad, SquadDraggable } from '../layers';

/** As a fraction of the panel's width and height. */
const NEW_SQUAD_SIZE = 0.8;

/** With `squadId`, the layer stays empty until its view has loaded that squad. */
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

/** Shows the squad that was loaded, unless the layer was edited since the request. */
export function setSquad(layer: Layer<'squad'>, loaded: LayerSquad & { id: string }): void {
  if (layer.record.squadId !== loaded.id) return;
  const { formation, cards, newChemistry, managerNation, managerLeague } = loaded;
  layer.update({ squad: { formation, cards, newChemistry, managerNation, managerLeague } });
}

/** The squad as the pitch draws it, with its chemistry. */
export function lineUpOf(squad: LayerSquad): Pick<EditedSquad, 'cards' | 'context'> {
  const context = {
    formation: formationByName(squad.formation),
    connections: connectionsByName(squad.formation),
    newChemistry: squad.newChemistry ?? false,
    managerNation: squad.managerNation ?? '',
    managerLeague: squad.managerLeague ?? '',
  };
  // The bench isn't shown. Without this filter, a player on it couldn't be added to the pitch.
  return { context, cards: withChemistry(squad.cards.filter(isStarter), context) };
}

/**
 * Edits change the layer's own copy of the squad. After the first one, it no longer follows the saved squad.
 */
export const editedSquad = (layer: Layer<'squad'>): EditedSquad => ({
  editable: true,
  get cards() {
    return lineUpOf(layer.record.squad).cards;
  },
  get context() {
    return lineUpOf(layer.record.squad).context;
  },
  edit(change) {
    // `temp` marks the cards that a squad screen hasn't saved yet. In the editor, the mark would be posted.
    const cards = change.cards?.map((card) => ({ ...card, temp: false }));
    layer.update({
      squadId: undefined,
      squad: { ...layer.record.squad, ...change, ...(cards && { cards }) },
    });
  },
});

/** Moves the scale into the frame, so that the pitch renders at its new size. */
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
