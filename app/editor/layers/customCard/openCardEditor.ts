import type { PlayerList } from '../../../api/generated/playerFragments';
import { navigate } from '../../../core/navigation/navigate';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import type { EditorHost } from '../../EditorHost';
import type { Layer } from '../../model/DraggableItemStore';

/**
 * Edits a custom card, or turns a ready-made one into a custom card. With `player` the card is laid out afresh
 * for him. The document changes only on Next.
 */
export function openCardEditor(
  { navigation }: EditorHost,
  layer: Layer<'editablePlayer'> | Layer<'lightPlayer'>,
  player?: PlayerList,
): void {
  navigate(navigation, EditorNavigatorNodes.CardEditor, { layerId: layer.record.id, player });
}
