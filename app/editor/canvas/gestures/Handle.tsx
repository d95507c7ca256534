/*
 * Turns a drag on one edge of the selected layer into a new live transform. The first grip stores
 * the finger and the layer as they were, each move computes the whole change from that start, and
 * the end clears it and releases the layer. A bar and a dot share this path and differ only in the
 * pull function and the look.
 */
import { use, useMemo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';

import { type CopilotContext, Step, ViewStep } from '../../../ui';
import type { Point } from '../../model/geometry';
import { type Edge, type LiveTransform, pullBar, pullDot } from './liveTransform';
import { type FingerHandlers, PanelFingersContext, useFingers } from './useFingers';
import type { LayerControls } from './useLayerControls';

interface HandleProps {
  controls: LayerControls;
  edge: Edge;
  bar?: boolean;
  step?: CopilotContext;
}

/** The dot or bar in the middle of one edge of the selected layer. */
export function Handle({ controls, edge, bar = false, step }: HandleProps) {
  const start = useSharedValue<{ finger: Point; layer: LiveTransform } | undefined>(undefined);

  const handlers = useMemo<FingerHandlers>(
    () => ({
      slop: 2,
      onGrip: ([finger]) => {
        'worklet';
        // A further grip during the same drag keeps the first start, or the layer would be
        // measured from a half-finished state.
        if (!start.get()) start.set({ finger: finger!, layer: controls.current() });
      },
      onMove: ([finger]) => {
        'worklet';
        const from = start.get();
        if (!from) return false;
        // The way since the start, not since the last event, so rounding and limits can't add up.
        // A finger that went from x 100 to 105 and then to 112 gives 12, applied to the stored
        // layer.
        const moved = { x: finger!.x - from.finger.x, y: finger!.y - from.finger.y };
        controls.change(bar ? pullBar(from.layer, edge, moved) : pullDot(from.layer, edge, moved));
        return true;
      },
      onEnd: () => {
        'worklet';
        // Without this, the next drag would continue from the old finger and layer.
        start.set(undefined);
        controls.release();
      },
    }),
    [controls, edge, bar, start],
  );

  const isSide = edge === 'left' || edge === 'right';
  return (
    <View style={[styles.place, places[edge]]}>
      <GestureDetector gesture={useFingers(handlers, use(PanelFingersContext))}>
        <View testID={`handle-${edge}`} collapsable={false} style={[styles.area, marks[edge]]}>
          <Step context={step}>
            <ViewStep style={[styles.dot, bar && (isSide ? styles.upright : styles.lying)]} />
          </Step>
        </View>
      </GestureDetector>
    </View>
  );
}

const DOT = 10;
const BAR = 30;
/** The touch area lies mostly outside the frame, so that a small layer can still be moved. */
const ALONG = 36;
const OUTSIDE = 20;
/**
 * 20 points outside the edge and 5 inside. The dot of 10 lies at the inner end, so its centre is
 * exactly on the edge.
 */
const ACROSS = OUTSIDE + DOT / 2;

/**
 * The negative margin of half the length, 18, centres the area on the middle of the edge.
 */
const lying = { left: '50%', marginLeft: -ALONG / 2, width: ALONG, height: ACROSS } as const;
const upright = { top: '50%', marginTop: -ALONG / 2, width: ACROSS, height: ALONG } as const;

const places: Record<Edge, ViewStyle> = {
  top: { ...lying, top: -OUTSIDE },
  bottom: { ...lying, bottom: -OUTSIDE },
  left: { ...upright, left: -OUTSIDE },
  right: { ...upright, right: -OUTSIDE },
};

/** Puts the dot or bar at the inner end of its touch area, which is on the layer's edge. */
const marks: Record<Edge, ViewStyle> = {
  top: { flexDirection: 'column-reverse' },
  bottom: { flexDirection: 'column' },
  left: { flexDirection: 'row-reverse' },
  right: { flexDirection: 'row' },
};

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  area: { flex: 1, alignItems: 'center', cursor: 'pointer' },
  dot: {
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    borderWidth: 1,
    borderColor: '#888',
    backgroundColor: '#fff',
  },
  upright: { height: BAR },
  lying: { width: BAR },
});
