import { navigate } from '../../core/navigation/navigate';
import { openPicker } from '../../core/navigation/openPicker';
import { EditorNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import type { EditorHost } from '../EditorHost';
import type { ImageSource } from '../model/imageSources';
import { pictureFile } from '../model/pictureFile';

/** Called with the URI of the new file, but not if the user leaves without "Apply". */
type OnResult = (uri: string) => void;

const pop = () => rootStore.navigation.popFilteredImageUri().uri;

/** Opens the filter screen. A player's picture starts with the filter "Dynamic Player". */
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
