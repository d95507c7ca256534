import { tr } from '../../../i18n/tr';
import type { ContentCreatorStore } from '../../model/ContentCreatorStore';
import { addShape, changeShape } from '../../model/shape/shapes';
import { decorationButtons } from '../decorationButtons';
import type { LayerKindViews } from '../LayerKindViews';
import { toolButton } from '../toolButton';
import { CanvasShape } from './CanvasShape';

function shapeMenu(document: ContentCreatorStore): void {
  document.menu.open(shapeMenu, {
    type: 'shape',
    onShapeChange(shape) {
      const layer = document.activeOf('shape');
      if (layer) changeShape(layer, shape);
    },
  });
}

export const shapeLayer: LayerKindViews<'shape'> = {
  Drawing: CanvasShape,
  add({ document }) {
    addShape(document);
    shapeMenu(document);
  },
  onSelect: (_, { document }) => shapeMenu(document),
  menu: (_, host) => [
    toolButton(host.document, shapeMenu, {
      icon: 'stop-circle-outline',
      title: tr('screens.contentCreator.menu.shape'),
    }),
    ...decorationButtons(host, 'color', 'border', 'shadow', 'opacity'),
  ],
};
