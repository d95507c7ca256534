import { Group, Rect as SkiaRect } from '@shopify/react-native-skia';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';

import { space } from '../../app/core/theme/metrics';
import { Draggable } from '../../app/editor/canvas/gestures/Draggable';
import { resizedFrame } from '../../app/editor/canvas/gestures/liveTransform';
import { PanelGestures } from '../../app/editor/canvas/gestures/PanelGestures';
import {
  type CanvasSharedValues,
  useCanvasSharedValues,
} from '../../app/editor/canvas/gestures/sharedValues';
import { useGroupTransform, useLiveLayer } from '../../app/editor/canvas/gestures/useLiveTransform';
import { AnchorLines } from '../../app/editor/canvas/guides/AnchorLines';
import { anchorsOf, type PlacedLayer } from '../../app/editor/canvas/guides/anchors';
import { cloneItemFrame, identityTransform } from '../../app/editor/model/geometry';
import { DrawingCanvas } from '../../app/platform/drawing/DrawingCanvas';
import { captureView } from '../../app/platform/media/captureView';
import { Button, Picture, Text, Touchable } from '../../app/ui';
import { Outcome } from '../Story';

interface Layer extends PlacedLayer {
  color: string;
  /** A text has the width bar and a double tap. A squad has both bars and a button, and consists of views. */
  kind: 'shape' | 'text' | 'squad';
}

const panel = { width: 340, height: 400 };
const trans = identityTransform();
const kinds: Layer[] = [
  { id: '1', kind: 'shape', color: '#1A6FE0', frame: { x: 40, y: 50, width: 100, height: 100 }, trans },
  { id: '2', kind: 'text', color: '#FFB547', frame: { x: 200, y: 70, width: 90, height: 40 }, trans },
  { id: '3', kind: 'squad', color: '#0B8649', frame: { x: 190, y: 270, width: 110, height: 90 }, trans },
];

const bars = { shape: [], text: ['right'], squad: ['top', 'right'] } as const;

export function GesturesPage() {
  const [layers, setLayers] = useState(kinds);
  const [selectedId, select] = useState<string>();
  const [forgetful, setForgetful] = useState(false);
  const [reports, setReports] = useState<string[]>([]);
  const [captured, setCaptured] = useState<string>();
  const view = useRef<ComponentRef<typeof View>>(null);
  const sharedValues = useCanvasSharedValues();
  useEffect(() => sharedValues.sharedAnchors.set(anchorsOf(panel, 7, layers)), [sharedValues, layers]);

  const report = (text: string) => setReports((earlier) => [...earlier.slice(-3), text]);

  function draggable(layer: Layer) {
    const { id, frame, kind } = layer;
    const selected = id === selectedId;
    const store = (what: string, change: Partial<Layer>) => {
      report(`${what} ${id}`);
      if (!forgetful) setLayers((all) => all.map((one) => (one.id === id ? { ...one, ...change } : one)));
    };
    const copy = { ...layer, id: `${id}0${layers.length}`, frame: cloneItemFrame(frame) };
    return (
      <Draggable
        key={id}
        {...{ id, frame, sharedValues, selected }}
        trans={layer.trans}
        movable={selected || selectedId === undefined}
        enableChildrenTouchEvents={kind === 'squad'}
        onPress={() => select(id)}
        onDoublePress={kind === 'text' ? () => report(`edit ${id}`) : undefined}
        onStop={(moved) => store('stop', { trans: moved })}
        bars={bars[kind]}
        onResized={(place) => store('size', place)}
        onDelete={() => setLayers(layers.filter((one) => one !== layer))}
        onCopy={() => setLayers([...layers, copy])}
      >
        {kind === 'squad' && (
          <Touchable
            style={[styles.slot, { backgroundColor: layer.color }]}
            onPress={() => selected && report(`slot ${id}`)}
          >
            <Text status="control">Slot</Text>
          </Touchable>
        )}
      </Draggable>
    );
  }

  return (
    <View style={styles.page}>
      <View ref={view} testID="panel" collapsable={false} style={styles.panel}>
        <PanelGestures sharedValues={sharedValues} selected={selectedId} onTap={() => select(undefined)}>
          <AnchorLines sharedValues={sharedValues} size={panel} />
          <DrawingCanvas style={StyleSheet.absoluteFill}>
            {layers.map(
              (layer) => layer.kind !== 'squad' && <Drawn key={layer.id} {...{ layer, sharedValues }} />,
            )}
          </DrawingCanvas>
          {layers.map(draggable)}
        </PanelGestures>
      </View>
      <View style={styles.row}>
        <Button size="small" status="basic" onPress={() => setLayers(kinds)}>
          Undo all
        </Button>
        <Button size="small" status="basic" onPress={() => void captureView(view).then(setCaptured)}>
          Capture
        </Button>
        <Button size="small" status="basic" onPress={() => setForgetful(!forgetful)}>
          {forgetful ? 'Keep changes' : 'Refuse changes'}
        </Button>
      </View>
      <Outcome value={reports} />
      {captured && <Picture source={captured} accessibilityLabel="Captured" style={styles.captured} />}
    </View>
  );
}

function Drawn({
  layer: { id, frame, trans: placed, color },
  sharedValues,
}: {
  layer: Layer;
  sharedValues: CanvasSharedValues;
}) {
  const live = useLiveLayer(sharedValues.activeTransform, id, frame, placed);
  const rect = useDerivedValue(() => resizedFrame(live.get()));
  return (
    <Group transform={useGroupTransform(live)}>
      <SkiaRect rect={rect} color={color} />
    </Group>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: space(2), paddingTop: space(2) },
  panel: { ...panel, overflow: 'hidden', backgroundColor: '#23232E' },
  slot: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: space(2) },
  captured: { width: 68, height: 80 },
});
