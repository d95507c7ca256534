import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { DrawingCanvas } from '../../platform/drawing/DrawingCanvas';
import type { EditorHost } from '../EditorHost';
import { selectLayer, viewsOf } from '../layers/layerKinds';
import type { LayerViewProps } from '../layers/LayerKindViews';
import type { Layer } from '../model/DraggableItemStore';
import type { LayerKind } from '../model/layers';
import { DrawingPass } from './drawing/DrawingPass';
import type { EditorMode } from './EditorMode';
import { Draggable } from './gestures/Draggable';
import type { CanvasChannels } from './gestures/channels';

interface PassProps {
  host: EditorHost;
  mode: EditorMode;
  channels: CanvasChannels;
}

/** Shows each layer twice: drawn on the one canvas, and as a view above it. So what is a view always lies in front. */
export const DraggableLayer = observer(function DraggableLayer(props: PassProps) {
  const { allDraggables: layers, active } = props.host.document;
  return (
    <>
      <DrawingCanvas style={StyleSheet.absoluteFill}>
        <DrawingPass document={props.host.document} channels={props.channels} />
      </DrawingCanvas>
      {layers.map((layer) => (
        <LayerView
          key={layer.store.id}
          layer={layer}
          {...props}
          selected={layer === active}
          free={!active || layer === active}
        />
      ))}
    </>
  );
});

interface LayerViewInputs extends PassProps {
  layer: Layer;
  selected: boolean;
  /** While one layer is selected the others lie still, so that a pinch beside it can't catch them. */
  free: boolean;
}

const LayerView = observer(function LayerView({
  layer,
  host,
  mode,
  channels,
  selected,
  free,
}: LayerViewInputs) {
  const { document } = host;
  const { id, frame, trans } = layer.store;
  const { View = BareView } = viewsOf(layer);
  const draggable: LayerViewProps<LayerKind>['draggable'] = {
    id,
    frame,
    trans,
    channels,
    selected,
    movable: free && (mode.canMove?.(layer) ?? true),
    hasCopilot: layer.hasCopilot,
    onPress: () => (mode.onLayerPress ?? selectLayer)(layer, host),
    onStop: (moved) => layer.update({ trans: moved }),
    onDelete: () => document.delete(layer),
    onCopy: () => document.duplicate(layer),
  };
  return <View layer={layer} host={host} draggable={draggable} />;
});

const BareView = ({ draggable }: LayerViewProps<LayerKind>) => <Draggable {...draggable} />;
