import { tr } from '../../../i18n/tr';
import type { EditorHost } from '../../EditorHost';
import { decorationButtons } from '../../menus/decorationButtons';
import { toolButton } from '../../menus/toolButton';
import { changeShape } from '../../model/shape/shapes';
import type { LayerKindViews } from '../LayerKindViews';
import { CanvasShape } from './CanvasShape';

export function shapeMenu({ document, menu }: EditorHost): void {
  menu.open(shapeMenu, {
    type: 'shape',
    onShapeChange(shape) {
      const layer = document.activeOf('shape');
      if (layer) changeShape(layer, shape);
    },
  });
}

export const shapeLayer: LayerKindViews<'shape'> = {
  Drawing: CanvasShape,
  onSelect: (_, host) => shapeMenu(host),
  buttons: (_, host) => [
    toolButton(host, shapeMenu, {
      icon: 'stop-circle-outline',
      title: tr('screens.contentCreator.menu.shape'),
    }),
    ...decorationButtons(host, 'color', 'border', 'shadow', 'opacity'),
  ],
};
