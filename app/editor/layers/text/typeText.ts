import { logError } from '../../../core/errors/logError';
import { navigate } from '../../../core/navigation/navigate';
import { openPicker } from '../../../core/navigation/openPicker';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import { rootStore } from '../../../core/rootStore';
import type { EditorHost } from '../../EditorHost';
import type { ContentCreatorStore } from '../../model/ContentCreatorStore';
import { changeName } from '../../model/customCard/cardName';
import { PlayerItemTag } from '../../model/customCard/PlayerItemTag';
import type { Layer } from '../../model/DraggableItemStore';
import { uriFromImageSource } from '../../model/imageSources';
import { fontMenu, showTextError } from '../../model/text/textMenus';
import { changeText, makeText } from '../../model/text/texts';
import { inputWidth } from './editor/TextEditor';

/** It is only scenery, so typing doesn't depend on it. */
async function pictureBehind(document: ContentCreatorStore): Promise<string | undefined> {
  try {
    return uriFromImageSource(document.background.source) || (await document.shareScreen()).uri;
  } catch (failure) {
    logError('Unable to capture the panel', failure);
    return undefined;
  }
}

async function showEditor(
  { document, navigation }: EditorHost,
  text: string | undefined,
  onTyped: (text: string, width: number) => Promise<unknown>,
): Promise<void> {
  const background = await pictureBehind(document);
  // The second tap of a double tap finds the screen covered.
  if (!navigation.isFocused()) return;
  const font = document.fonts.current;
  openPicker(navigation, {
    open: () =>
      navigate(navigation, EditorNavigatorNodes.TextEditor, { background, text, font: font.serialize() }),
    pop: rootStore.navigation.popText,
    onPicked(typed) {
      if (typed.alignment) font.setAlignment(typed.alignment);
      if (typed.text.trim()) onTyped(typed.text, typed.width).catch(showTextError);
    },
  });
}

export function addText(host: EditorHost): void {
  void showEditor(host, undefined, async (text, width) => {
    await makeText(host.document, text, width);
    fontMenu(host.document);
  });
}

/** Opens the text editor for a layer, without selecting it. */
export function editText(layer: Layer<'text'>, host: EditorHost): void {
  void showEditor(host, layer.store.text, (text, width) =>
    layer.store.tag === PlayerItemTag.Name
      ? changeName(layer, text, host.document.paneSize)
      : changeText(layer, text, width),
  );
}

/** As if the user had typed it. */
export function setText(layer: Layer<'text'>, text: string): Promise<void> {
  return changeText(layer, text, inputWidth).catch(showTextError);
}
