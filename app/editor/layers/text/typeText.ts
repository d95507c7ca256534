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
import type { TextAlignment } from '../../model/fonts/FontItem';
import { uriFromImageSource } from '../../model/imageSources';
import { alignText, changeText, makeText } from '../../model/text/texts';
import { offeredAlignment } from './alignments';
import { inputWidth } from './editor/TextEditor';
import { fontMenu, showTextError } from './menus/textMenus';
import { readableInk } from './readableInk';

/** The picture to show behind the text editor. The editor opens without it, so a failure is just logged. */
async function pictureBehind(document: ContentCreatorStore): Promise<string | undefined> {
  try {
    return uriFromImageSource(document.background.source) || (await document.capturePreview());
  } catch (failure) {
    logError('Unable to capture the panel', failure);
    return undefined;
  }
}

interface Typed {
  text: string;
  width: number;
  /** Only if the user has changed it. */
  alignment?: TextAlignment;
  /** The picture behind the text editor. */
  background?: string;
}

async function showEditor(
  { document, navigation }: EditorHost,
  text: string | undefined,
  onTyped: (typed: Typed) => Promise<unknown>,
): Promise<void> {
  const background = await pictureBehind(document);
  // The first tap of a double tap has opened the text editor already.
  if (!navigation.isFocused()) return;
  const font = document.fonts.current;
  openPicker(navigation, {
    open: () =>
      navigate(navigation, EditorNavigatorNodes.TextEditor, { background, text, font: font.serialize() }),
    pop: rootStore.navigation.popText,
    onPicked({ text: typed, width, alignment: chosen }) {
      const alignment = chosen === offeredAlignment(font.alignment) ? undefined : chosen;
      if (alignment) font.setAlignment(alignment);
      if (!typed.trim()) return;
      document.whileMaking(onTyped({ text: typed, width, alignment, background })).catch(showTextError);
    },
  });
}

/** Returns undefined, which means black, if the background can't be read. */
const inkOn = (background?: string) =>
  background ? readableInk(background).catch(() => undefined) : undefined;

export function addText(host: EditorHost): void {
  void showEditor(host, undefined, async ({ text, width, background }) => {
    await makeText(host.document, text, width, await inkOn(background));
    fontMenu(host);
  });
}

/** Opens the text editor for a layer, without selecting it. */
export function editText(layer: Layer<'text'>, host: EditorHost): void {
  void showEditor(host, layer.record.text, async ({ text, width, alignment }) => {
    if (alignment) alignText(layer, alignment);
    if (layer.record.tag === PlayerItemTag.Name) await changeName(layer, text, host.document.paneSize);
    else await changeText(layer, text, width);
  });
}

/** Changes the text as if the user had typed it. */
export function setText(layer: Layer<'text'>, text: string): Promise<void> {
  return changeText(layer, text, inputWidth()).catch(showTextError);
}
