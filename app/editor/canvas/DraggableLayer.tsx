import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { DrawingCanvas } from '../../platform/drawing/DrawingCanvas';
import type { EditorHost } from '../EditorHost';
import type { EditorMode } from '../EditorMode';
import { selectLayer, viewsOf } from '../layers/layerKinds';
import type { LayerViewProps } from '../layers/LayerKindViews';
import type { Layer } from '../model/DraggableItemStore';
import type { LayerKind } from '../model/layers';
import { DrawingPass } from './drawing/DrawingPass';
import { drawnRuns } from './drawing/drawnRuns';
import { Draggable } from './gestures/Draggable';
import type { CanvasSharedValues } from './gestures/sharedValues';

interface PassProps {
  host: EditorHost;
  mode: EditorMode;
  sharedValues: CanvasSharedValues;
}

/**
 * Renders each layer twice: as a drawing on a Skia canvas, and as a view above it that handles the gestures.
 * Cards and squads are drawn by their views, so the layers in front of them need another canvas.
 */
export const DraggableLayer = observer(function DraggableLayer(props: PassProps) {
  const { document } = props.host;
  const { allDraggables: layers, active } = document;
  const runs = drawnRuns(layers);
  return layers.flatMap((layer) => {
    const run = runs.findIndex(([lowest]) => lowest === layer);
    return [
      run >= 0 && (
        <DrawingCanvas key={`canvas ${run}`} style={StyleSheet.absoluteFill}>
          <DrawingPass layers={runs[run]!} document={document} sharedValues={props.sharedValues} />
        </DrawingCanvas>
      ),
      <LayerView
        key={layer.record.id}
        layer={layer}
        {...props}
        selected={layer === active}
        free={!active || layer === active}
      />,
    ];
  });
});

interface LayerViewInputs extends PassProps {
  layer: Layer;
  selected: boolean;
  /** False while another layer is selected, so that a pinch meant for that one can't move this one. */
  free: boolean;
}

const LayerView = observer(function LayerView({
  layer,
  host,
  mode,
  sharedValues,
  selected,
  free,
}: LayerViewInputs) {
  const { document } = host;
  const { id, frame, trans, hasCopilot } = layer.record;
  const { View = BareView } = viewsOf(layer);
  const draggable: LayerViewProps<LayerKind>['draggable'] = {
    id,
    frame,
    trans,
    sharedValues,
    selected,
    movable: free && (mode.canMove?.(layer) ?? true),
    hasCopilot,
    onPress: () => (mode.onLayerPress ?? selectLayer)(layer, host),
    onStop: (moved) => layer.update({ trans: moved }),
    onDelete: () => document.delete(layer),
    onCopy: () => document.duplicate(layer),
  };
  return <View layer={layer} host={host} draggable={draggable} />;
});

const BareView = ({ draggable }: LayerViewProps<LayerKind>) => <Draggable {...draggable} />;
