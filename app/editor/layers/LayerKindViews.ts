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
  /** The gesture in progress. Only the live canvas has one. */
  activeTransform?: CanvasSharedValues['activeTransform'];
}

export interface LayerViewProps<Kind extends LayerKind> {
  layer: Layer<Kind>;
  host: EditorHost;
  /** The properties that every layer's `Draggable` needs. */
  draggable: DraggableProps;
}

/** How one kind of layer is drawn, shown and edited. */
export interface LayerKindViews<Kind extends LayerKind> {
  /** Skia elements that fill the record's frame. The caller moves them and fades them. */
  Drawing?: ComponentType<DrawingProps<Kind>>;
  /** Lies over the canvas and takes the gestures. Without it, the layer gets a plain `Draggable`. */
  View?: ComponentType<LayerViewProps<Kind>>;
  /** Whether the view also shows a part of the layer. Without a drawing it shows all of it. */
  hasViewContent?(record: RecordOf<Kind>): boolean;
  /** The layer in the list of layers, about `TileItemWidth` wide. Without it, the list shows `Drawing`. */
  Tile?: ComponentType<{ record: RecordOf<Kind> }>;
  /** The buttons after "close" while the layer is selected. Runs again when observables it read change. */
  buttons(layer: Layer<Kind>, host: EditorHost): MenuItem[];
  /** Called when the user has selected the layer. */
  onSelect?(layer: Layer<Kind>, host: EditorHost): void;
}
