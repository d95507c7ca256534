import type { CardPlayer } from '../../../cards/cardRecords';
import { navigate, type Navigation } from '../../../core/navigation/navigate';
import { type Focusable, openPicker } from '../../../core/navigation/openPicker';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import { rootStore } from '../../../core/rootStore';

/**
 * Lets the user fit a picture into the face area of a card. `onResult` gets a new file, and a size only when he
 * switched between a square and a tall face: without one the card keeps its own.
 */
export function showPlayerImageEditor(
  screen: Navigation & Focusable,
  player: CardPlayer,
  imagePath: string,
  onResult: (uri: string, width?: number, height?: number) => void,
  onLeft?: () => void,
): void {
  openPicker(screen, {
    open: () => navigate(screen, EditorNavigatorNodes.PlayerImageEditor, { player, newImagePath: imagePath }),
    pop() {
      const { uri, ...size } = rootStore.navigation.popFilteredImageUri();
      return uri === undefined ? undefined : { uri, ...size };
    },
    onPicked: ({ uri, width, height }) => onResult(uri, width, height),
    onLeft,
  });
}
