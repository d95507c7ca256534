import type { PlayerList } from '../../../api/generated/playerFragments';
import { navigate } from '../../../core/navigation/navigate';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import type { EditorHost } from '../../EditorHost';
import type { Layer } from '../../model/DraggableItemStore';

/**
 * Opens the card editor for a custom card, or to turn a ready-made card into a custom one. With `player`, the
 * card is laid out anew for that player. The document changes only on Next.
 */
export function openCardEditor(
  { navigation }: EditorHost,
  layer: Layer<'editablePlayer'> | Layer<'lightPlayer'>,
  player?: PlayerList,
): void {
  navigate(navigation, EditorNavigatorNodes.CardEditor, { layerId: layer.record.id, player });
}
