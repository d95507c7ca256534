import type { Size } from '../../../core/geometry';
import { type Rect, type Transform, transformRect } from '../../model/geometry';
import type { DraggableItem } from '../../model/layers';

/** A guide line across the whole panel. */
export interface Anchor {
  /** "left" for a line of the panel, "17-left" for one of layer 17. */
  id: string;
  vertical: boolean;
  /** Its x if it is vertical, else its y. */
  at: number;
  /** Undefined for a line of the panel. */
  layerId?: string;
}

export type PlacedLayer = Pick<DraggableItem, 'id' | 'frame' | 'trans'>;

/** The edges and the centre lines of a layer, without its rotation. */
export function anchorsFromDraggable(layerId: string, frame: Rect, trans: Transform): Anchor[] {
  'worklet';
  const { x, y, width, height } = transformRect(frame, trans);
  return [
    { id: `${layerId}-left`, layerId, vertical: true, at: x },
    { id: `${layerId}-right`, layerId, vertical: true, at: x + width },
    { id: `${layerId}-center-vertical`, layerId, vertical: true, at: x + width / 2 },
    { id: `${layerId}-top`, layerId, vertical: false, at: y },
    { id: `${layerId}-bottom`, layerId, vertical: false, at: y + height },
    { id: `${layerId}-center-horizontal`, layerId, vertical: false, at: y + height / 2 },
  ];
}

function panelAnchors({ width, height }: Size, margin: number): Anchor[] {
  const centre = [
    { id: 'center-vertical', vertical: true, at: width / 2 },
    { id: 'center-horizontal', vertical: false, at: height / 2 },
  ];
  if (margin === 0) return centre;
  return [
    ...centre,
    { id: 'left', vertical: true, at: margin },
    { id: 'right', vertical: true, at: width - margin },
    { id: 'top', vertical: false, at: margin },
    { id: 'bottom', vertical: false, at: height - margin },
  ];
}

/** All lines on a panel. Its own come first, so they win over a layer's line in the same place. */
export function anchorsOf(panelSize: Size, margin: number, layers: readonly PlacedLayer[]): Anchor[] {
  return [
    ...panelAnchors(panelSize, margin),
    ...layers.flatMap(({ id, frame, trans }) => anchorsFromDraggable(id, frame, trans)),
  ];
}
