import { navigate } from '../../core/navigation/navigate';
import { openPicker } from '../../core/navigation/openPicker';
import { EditorNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import type { EditorHost } from '../EditorHost';
import type { ImageSource } from '../model/imageSources';
import { pictureFile } from '../model/pictureFile';

/** Gets the name of a new file. It isn't called when the user leaves without "Apply". */
type OnResult = (uri: string) => void;

const pop = () => rootStore.navigation.popFilteredImageUri().uri;

/** A player's picture opens with "Dynamic Player" on it. */
export function showFilters(
  { document, navigation, playerVersion }: EditorHost,
  source: ImageSource,
  { playerImage = false }: { playerImage?: boolean },
  onResult: OnResult,
): void {
  const version = playerVersion ?? document.activeOf('editablePlayer')?.record.player.playerVersion;
  const params = { source: source.imageSource, playerImage, version };
  openPicker(navigation, {
    open: () => navigate(navigation, EditorNavigatorNodes.ImageFilter, params),
    pop,
    onPicked: onResult,
  });
}

export async function showEnhancement(
  { document, navigation }: EditorHost,
  source: ImageSource,
  onResult: OnResult,
): Promise<void> {
  const params = { imagePath: await pictureFile(source), size: document.paneSize };
  openPicker(navigation, {
    open: () => navigate(navigation, EditorNavigatorNodes.ImageEnhancement, params),
    pop,
    onPicked: onResult,
  });
}
