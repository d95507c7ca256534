import type { Size } from '../../../core/geometry';
import { createSolidColorBackground } from '../backgrounds';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect } from '../geometry';

export const basicShapeSize = 200;

const FIRST_COLOR = '#4CFF0B';

const shape = <const Type extends string>(type: Type, width = basicShapeSize, height = basicShapeSize) => ({
  type,
  width,
  height,
});

/** In the order of the menu, each with the size that its layer gets. */
export const shapes = [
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

export type ShapeType = (typeof shapes)[number]['type'];

export interface ShapeChoice extends Size {
  type: ShapeType;
}

export function addShape(document: ContentCreatorStore): Layer<'shape'> {
  const { type, ...size } = shape('circle');
  const frame = centerRect(document.paneSize, size);
  return document.add({ kind: 'shape', type, frame, fill: createSolidColorBackground(FIRST_COLOR) });
}

export function changeShape(layer: Layer<'shape'>, { type, width, height }: ShapeChoice): void {
  layer.update({ type, frame: { ...layer.record.frame, width, height } });
}
