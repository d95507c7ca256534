import { Group, Paint } from '@shopify/react-native-skia';
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { DrawingCanvas } from '../../platform/drawing/DrawingCanvas';
import type { EditorHost } from '../EditorHost';
import { selectLayer, viewsOf } from '../layers/layerKinds';
import type { LayerViewProps } from '../layers/LayerKindViews';
import type { Layer } from '../model/DraggableItemStore';
import type { LayerKind } from '../model/layers';
import type { EditorMode } from './EditorMode';
import { Draggable } from './gestures/Draggable';
import type { CanvasChannels } from './gestures/channels';
import { useLiveTransform } from './gestures/useLiveTransform';

interface PassProps {
  host: EditorHost;
  mode: EditorMode;
  channels: CanvasChannels;
}

/** Shows each layer twice: drawn on the one canvas, and as a view above it. So what is a view always lies in front. */
export const DraggableLayer = observer(function DraggableLayer(props: PassProps) {
  const layers = props.host.document.allDraggables;
  return (
    <>
      <DrawingCanvas style={StyleSheet.absoluteFill}>
        {layers
          .filter((layer) => viewsOf(layer).Drawing)
          .map((layer) => (
            <DrawnLayer key={layer.store.id} layer={layer} channels={props.channels} />
          ))}
      </DrawingCanvas>
      {layers.map((layer) => (
        <LayerView key={layer.store.id} layer={layer} {...props} />
      ))}
    </>
  );
});

export const DrawnLayer = observer(function DrawnLayer(props: {
  layer: Layer;
  channels: Pick<CanvasChannels, 'activeTransform'>;
}) {
  const { activeTransform } = props.channels;
  const record = props.layer.store;
  const { id, frame, trans, opacity = 1 } = record;
  const Drawing = viewsOf(props.layer).Drawing!;
  return (
    <Group transform={useLiveTransform(activeTransform, id, frame, trans)}>
      {/* As one piece, or the border would show the fill through. */}
      <Group layer={opacity < 1 && <Paint opacity={opacity} />}>
        <Drawing record={record} activeTransform={activeTransform} />
      </Group>
    </Group>
  );
});

const LayerView = observer(function LayerView({ layer, host, mode, channels }: PassProps & { layer: Layer }) {
  const { document } = host;
  const selected = useMemo(() => computed(() => document.active === layer), [document, layer]).get();
  // While one layer is selected the others lie still, so that a pinch beside it can't catch them.
  const free = useMemo(
    () => computed(() => !document.active || document.active === layer),
    [document, layer],
  ).get();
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
