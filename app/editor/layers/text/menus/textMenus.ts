// The controls that only texts have. Each changes the text that is selected when it is used.
import { showError } from '../../../../core/errors/flashMessages';
import { tr } from '../../../../i18n/tr';
import type { EditorHost } from '../../../EditorHost';
import { colorRow } from '../../../menus/colors/ColorStore';
import { borderWidthSlider, fillControls } from '../../../menus/decorationMenus';
import type { ContentCreatorStore } from '../../../model/ContentCreatorStore';
import type { Layer } from '../../../model/DraggableItemStore';
import type { Border, TextBackground } from '../../../model/layers';
import { changeFont, changeStyle, changeTextBackground } from '../../../model/text/texts';
import { layoutFont } from '../../../model/text/typesetting';

/** Tells the user that an edit failed because its font couldn't be loaded. */
export const showTextError = (failure: unknown) => showError(tr('error'), tr('errors.tryAgain'), failure);

function editActive(
  document: ContentCreatorStore,
  edit: (layer: Layer<'text'>) => Promise<void> | void,
): void {
  const layer = document.activeOf('text');
  if (layer) edit(layer)?.catch(showTextError);
}

/** Marks the selected text's font in the list. The alignment button would otherwise apply another font. */
export function markActiveFont(document: ContentCreatorStore): void {
  editActive(document, ({ record }) => document.fonts.setCurrent(layoutFont(record.font)));
}

export function fontMenu({ document, menu }: EditorHost): void {
  markActiveFont(document);
  menu.open(fontMenu, {
    type: 'font',
    layerId: document.active?.record.id,
    store: document.fonts,
    onFontChosen(font) {
      document.fonts.onChange(font);
      editActive(document, (layer) => changeFont(layer, font));
    },
  });
}

export function styleMenu({ document, menu }: EditorHost): void {
  menu.open(styleMenu, {
    type: 'textStyle',
    onStyleSelected: (preset) => editActive(document, (layer) => changeStyle(layer, preset)),
  });
}

/** Adds a background to a text as `borderMenu` adds a border to a layer. */
export function backgroundMenu({ document, menu }: EditorHost): void {
  const change = (part?: Partial<TextBackground>) =>
    editActive(document, (layer) => changeTextBackground(layer, part));
  const current = () => document.activeOf('text')?.record.background;
  const border = () => current()?.border ?? { color: 'black', width: 2 };
  const changeBorder = (part: Partial<Border>) => change({ border: { ...border(), ...part } });

  if (menu.tool !== backgroundMenu) change({});
  menu.open(backgroundMenu, {
    type: 'complexBackground',
    ...fillControls(
      () => current()?.fill,
      (fill) => change({ fill }),
    ),
    borderColorStore: colorRow({ current: border().color, onColor: (color) => changeBorder({ color }) }),
    borderWidthStore: borderWidthSlider(border().width, (width) => changeBorder({ width })),
    onShapeChanged: (shape) => change({ shape }),
    onNone: () => change(),
    onSome: () => change({}),
  });
}
