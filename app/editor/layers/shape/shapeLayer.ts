import { tr } from '../../../i18n/tr';
import type { EditorHost } from '../../EditorHost';
import { addShape, changeShape } from '../../model/shape/shapes';
import { decorationButtons } from '../decorationButtons';
import type { LayerKindViews } from '../LayerKindViews';
import { CanvasShape } from './CanvasShape';

function shapeMenu({ document }: EditorHost): void {
  document.menu.open({
    type: 'shape',
    onShapeChange(shape) {
      const layer = document.activeOf('shape');
      if (layer) changeShape(layer, shape);
    },
  });
}

export const shapeLayer: LayerKindViews<'shape'> = {
  Drawing: CanvasShape,
  add(host) {
    addShape(host.document);
    shapeMenu(host);
  },
  onSelect: (_, host) => shapeMenu(host),
  menu: (_, host) => [
    {
      icon: 'stop-circle-outline',
      title: tr('screens.contentCreator.menu.shape'),
      onPress: () => shapeMenu(host),
    },
    ...decorationButtons(host, 'color', 'border', 'shadow', 'opacity'),
  ],
};
