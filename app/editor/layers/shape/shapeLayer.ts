import { tr } from '../../../i18n/tr';
import type { ContentCreatorStore } from '../../model/ContentCreatorStore';
import { changeShape } from '../../model/shape/shapes';
import { decorationButtons } from '../decorationButtons';
import type { LayerKindViews } from '../LayerKindViews';
import { toolButton } from '../toolButton';
import { CanvasShape } from './CanvasShape';

export function shapeMenu(document: ContentCreatorStore): void {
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
  onSelect: (_, { document }) => shapeMenu(document),
  menu: (_, host) => [
    toolButton(host.document, shapeMenu, {
      icon: 'stop-circle-outline',
      title: tr('screens.contentCreator.menu.shape'),
    }),
    ...decorationButtons(host, 'color', 'border', 'shadow', 'opacity'),
  ],
};
