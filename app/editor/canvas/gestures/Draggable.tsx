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
  channels: CanvasSharedValues;
  selected: boolean;
  /** Without it the layer only takes taps. */
  movable: boolean;
  /** Which handles are bars: they change the layer's size, and `onResized` hears of it. */
  bars?: readonly Edge[];
  /** The content has buttons of its own. */
  enableChildrenTouchEvents?: boolean;
  /** The content fades a little while the layer is selected. */
  semitransparentActive?: boolean;
  /** The layer's tour points at its border. */
  hasCopilot?: boolean;
  onDelete(): void;
  onCopy(): void;
  children?: ReactNode;
}

/** The view that lies exactly over a layer and takes its gestures. Stores hear of them only when they end. */
export function Draggable(props: DraggableProps) {
  const { id, channels, selected, movable, enableChildrenTouchEvents = false, children } = props;
  const hand = useLayerControls(channels, props, props);
  // The buttons of a selected layer act, so the tap that selects it must be over by then.
  const onTap = useTaps(props, props.onDoublePress !== undefined || enableChildrenTouchEvents);
  const gesture = useLayerFingers(channels, hand, movable, onTap);
  const { shown } = hand;
  const margin = touchMargin(props.frame, props.trans);
  const reach = {
    marginHorizontal: -margin.x,
    marginVertical: -margin.y,
    paddingHorizontal: margin.x,
    paddingVertical: margin.y,
  };

  // Two styles, so that a move asks for no layout.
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
            style={[enableChildrenTouchEvents ? styles.content : styles.deafContent, reach]}
          >
            {children}
          </View>
        </GestureDetector>
      </Animated.View>
      {selected && <BorderComponent {...props} hand={hand} />}
    </>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute' },
  faded: { opacity: 0.87 },
  content: { flex: 1 },
  deafContent: { flex: 1, pointerEvents: 'box-only' },
});
