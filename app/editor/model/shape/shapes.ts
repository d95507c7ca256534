import type { Size } from '../../../core/geometry';
import { createSolidColorBackground } from '../backgrounds';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect } from '../geometry';

export const basicShapeSize = 200;

const FIRST_COLOR = '#4CFF0B';

export interface ShapeChoice extends Size {
  type: string;
}

const shape = (type: string, width = basicShapeSize, height = basicShapeSize) => ({ type, width, height });

/** In the order in which they are offered, each with the size that it gives its layer. */
export const shapes: ShapeChoice[] = [
  shape('rect'),
  shape('arrow-left'),
  shape('arrow-up'),
  shape('arrow-right'),
  shape('circle'),
  shape('ellipse', 200, 150),
  shape('triangle'),
  shape('rounded-rect'),
  shape('triangle-equilateral'),
  shape('star'),
  shape('line', 40, 200),
  shape('overlay', 40, 200),
];

export function addShape(document: ContentCreatorStore): Layer<'shape'> {
  const { type, ...size } = shape('circle');
  const frame = centerRect(document.paneSize, size);
  return document.add({ kind: 'shape', type, frame, fill: createSolidColorBackground(FIRST_COLOR) });
}

export function changeShape(layer: Layer<'shape'>, { type, width, height }: ShapeChoice): void {
  layer.update({ type, frame: { ...layer.record.frame, width, height } });
}
