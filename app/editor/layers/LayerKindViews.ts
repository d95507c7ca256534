import type { ComponentType } from 'react';

import type { MenuItem } from '../../ui';
import type { DraggableProps } from '../canvas/gestures/Draggable';
import type { CanvasSharedValues } from '../canvas/gestures/sharedValues';
import type { EditorHost } from '../EditorHost';
import type { Layer } from '../model/DraggableItemStore';
import type { LayerKind, RecordOf } from '../model/layers';

export const TileItemWidth = 80;

export interface DrawingProps<Kind extends LayerKind> {
  record: RecordOf<Kind>;
  /** On the live canvas only. */
  activeTransform?: CanvasSharedValues['activeTransform'];
}

export interface LayerViewProps<Kind extends LayerKind> {
  layer: Layer<Kind>;
  host: EditorHost;
  /** What every layer's `Draggable` gets. */
  draggable: DraggableProps;
}

/** All that the screens know of one kind of layer. */
export interface LayerKindViews<Kind extends LayerKind> {
  /** Skia elements that fill the record's frame. The caller moves them and fades them. */
  Drawing?: ComponentType<DrawingProps<Kind>>;
  /** Lies over the canvas and takes the gestures. A bare `Draggable` when absent. */
  View?: ComponentType<LayerViewProps<Kind>>;
  /** Whether the view also shows a part of the layer. Without a drawing it shows all of it. */
  hasViewContent?(record: RecordOf<Kind>): boolean;
  /** Its picture in the list of layers, about `TileItemWidth` large. The drawing when absent. */
  Tile?: ComponentType<{ record: RecordOf<Kind> }>;
  /** The buttons after "close" while the layer is selected. Asked again when what it has read changes. */
  buttons(layer: Layer<Kind>, host: EditorHost): MenuItem[];
  /** After the user has selected it. */
  onSelect?(layer: Layer<Kind>, host: EditorHost): void;
}
