import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { dropClicksAfterDrags } from '../../../platform/taps/taps';
import type { PlacedLayer } from '../guides/anchors';
import { BorderComponent } from './BorderComponent';
import { touchMargin } from './hitAreas';
import { type Edge, resizedFrame } from './liveTransform';
import type { CanvasSharedValues } from './sharedValues';
import { type LayerReports, useLayerControls } from './useLayerControls';
import { useLayerFingers } from './useLayerFingers';
import { type TapActions, useTaps } from './useTaps';

export interface DraggableProps extends PlacedLayer, LayerReports, TapActions {
  sharedValues: CanvasSharedValues;
  selected: boolean;
  /** If false, the layer only reacts to taps. */
  movable: boolean;
  /** The edges whose handle is a bar. It changes the layer's size and calls `onResized`. */
  bars?: readonly Edge[];
  /** The content has buttons of its own. */
  enableChildrenTouchEvents?: boolean;
  /** The content fades a little while the layer is selected. */
  semitransparentActive?: boolean;
  /** Shows the steps of the guided tour at the border. */
  hasCopilot?: boolean;
  onDelete(): void;
  onCopy(): void;
  children?: ReactNode;
}

/**
 * The view that lies exactly over a layer and handles its gestures. The store is updated when a gesture ends.
 */
export function Draggable(props: DraggableProps) {
  const { id, sharedValues, selected, movable, enableChildrenTouchEvents = false, children } = props;
  const controls = useLayerControls(sharedValues, props, props);
  // A selected layer's buttons react to taps. Select it late, or the same tap could press one of them.
  const onTap = useTaps(props, props.onDoublePress !== undefined || enableChildrenTouchEvents);
  const gesture = useLayerFingers(sharedValues, controls, movable, onTap);
  const { shown } = controls;
  const margin = touchMargin(props.frame, props.trans);
  const touchArea = {
    marginHorizontal: -margin.x,
    marginVertical: -margin.y,
    paddingHorizontal: margin.x,
    paddingVertical: margin.y,
  };

  // The transform is a style of its own, so that a move doesn't trigger a layout.
  const box = useAnimatedStyle(() => {
    const { x, y, width, height } = resizedFrame(shown.get());
    return { left: x, top: y, width, height };
  });
  const placement = useAnimatedStyle(() => {
    const { x, y, rotation, scale, scaleX, scaleY } = shown.get();
    return {
      transform: [
        { translateX: x },
        { translateY: y },
        { rotate: `${rotation}rad` },
        { scaleX: scale * scaleX },
        { scaleY: scale * scaleY },
      ],
    };
  });

  return (
    <>
      <Animated.View
        testID={`layer-${id}`}
        style={[styles.layer, box, placement, selected && props.semitransparentActive && styles.faded]}
      >
        <GestureDetector gesture={gesture}>
          <View
            ref={enableChildrenTouchEvents ? dropClicksAfterDrags : undefined}
            collapsable={false}
            style={[enableChildrenTouchEvents ? styles.content : styles.contentWithoutTouches, touchArea]}
          >
            {children}
          </View>
        </GestureDetector>
      </Animated.View>
      {selected && <BorderComponent {...props} controls={controls} />}
    </>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute' },
  faded: { opacity: 0.87 },
  content: { flex: 1 },
  contentWithoutTouches: { flex: 1, pointerEvents: 'box-only' },
});
