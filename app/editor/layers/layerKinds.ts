import type { EditorHost } from '../EditorHost';
import type { Layer } from '../model/DraggableItemStore';
import type { LayerKind } from '../model/layers';
import { cardLayer } from './card/cardLayer';
import { customCardLayer } from './customCard/customCardLayer';
import { imageLayer } from './image/imageLayer';
import type { LayerKindViews } from './LayerKindViews';
import { shapeLayer } from './shape/shapeLayer';
import { squadLayer } from './squad/squadLayer';
import { textLayer } from './text/textLayer';

const layerKinds: { [Kind in LayerKind]: LayerKindViews<Kind> } = {
  text: textLayer,
  image: imageLayer,
  shape: shapeLayer,
  lightPlayer: cardLayer,
  editablePlayer: customCardLayer,
  squad: squadLayer,
};

export const viewsOf = ({ record }: Layer) => layerKinds[record.kind] as LayerKindViews<LayerKind>;

export function selectLayer(layer: Layer, host: EditorHost): void {
  host.document.setActive(layer);
  viewsOf(layer).onSelect?.(layer, host);
}
