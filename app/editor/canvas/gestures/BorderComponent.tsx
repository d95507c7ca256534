/*
 * Draws the frame, four edge handles and two corner buttons around the selected layer, and keeps
 * them on it while it moves. The live transform in `controls.shown` is the shared state: the
 * animated styles read it on the UI thread, so the border follows a gesture without a React
 * render. Handles write their changes through `controls`, while the buttons only report a press to
 * the caller. It must be rendered inside the panel's finger context, from which the buttons take
 * the panel's size.
 */
import { type ComponentProps, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { tr } from '../../../i18n/tr';
import { NotCaptured } from '../../../platform/media/NotCaptured';
import { movingStyle } from '../../../platform/views/styles';
import { EditorSquadCopilotScreen, EditorTextCopilotScreen } from '../../../tours/tours';
import { type CopilotContext, Icon, Step, Touchable, ViewStep } from '../../../ui';
import { Handle } from './Handle';
import { borderBox, BUTTON_DISTANCE, BUTTON_SIDE, buttonShift, type Corner } from './hitAreas';
import type { Edge } from './liveTransform';
import type { CanvasSharedValues } from './sharedValues';
import { type FingerHandlers, PanelFingersContext, useFingers } from './useFingers';
import type { LayerControls } from './useLayerControls';
import { usePanelPinch } from './usePanelPinch';

interface BorderProps {
  sharedValues: CanvasSharedValues;
  controls: LayerControls;
  /**
   * Only passed on to `usePanelPinch`. The handles and buttons are rendered either way.
   */
  movable: boolean;
  /**
   * The edges whose handle is a bar, which changes the size. The others have dots, which stretch the layer.
   */
  bars?: readonly Edge[];
  hasCopilot?: boolean;
  onDelete(): void;
  onCopy(): void;
}

// In the browser, an animated view's own styles become inline styles, where "box-none" has no effect.
const Overlay = Animated.createAnimatedComponent(({ style, ...props }: ComponentProps<typeof View>) => (
  <View {...props} style={[styles.overlay, style]} />
));

/**
 * The border of the selected layer. It isn't inside the layer's view, so that the handles keep their size.
 */
export function BorderComponent(props: BorderProps) {
  const { sharedValues, controls, movable, bars = [], hasCopilot, onDelete, onCopy } = props;
  const { shown } = controls;
  // `Draggable` mounts this component only while its layer is selected, so just that layer takes
  // part in pinches beside the layers.
  usePanelPinch(sharedValues, controls, movable);

  // Kept apart from the placement, because a width or height needs a layout and a transform
  // doesn't.
  const size = useAnimatedStyle(() => {
    const { width, height } = borderBox(shown.get());
    return { width, height };
  });
  const placement = useAnimatedStyle(() => {
    const live = shown.get();
    const { x, y } = borderBox(live);
    // There is no scale here, since it would enlarge the handles and buttons too. The layer's size
    // reaches the border through `borderBox` instead.
    return { transform: [{ translateX: x }, { translateY: y }, { rotate: `${live.rotation}rad` }] };
  });

  // Without the tour this is undefined, and so is the context of each step below.
  const textTour = hasCopilot ? EditorTextCopilotScreen.getInstance() : undefined;
  const hasTopBar = bars.includes('top');
  const squadTour = hasCopilot && hasTopBar ? EditorSquadCopilotScreen.getInstance() : undefined;
  // A bar on top decides which resize step is shown. With the bars `['right']`, the right handle
  // gets "ResizeText"; with `['top', 'right']`, the top handle gets "ResizeSquad" and the right
  // one gets none.
  const resizeText = bars.includes('right') && !hasTopBar ? textTour?.getContext('ResizeText') : undefined;

  return (
    <NotCaptured style={styles.above}>
      <Overlay testID="selection" style={[movingStyle, size, placement]}>
        <Step context={textTour?.getContext('ScaleLayer')}>
          <ViewStep style={styles.frame} />
        </Step>
        <Handle controls={controls} edge="left" />
        <Handle controls={controls} edge="bottom" />
        <Handle controls={controls} edge="top" bar={hasTopBar} step={squadTour?.getContext('ResizeSquad')} />
        <Handle controls={controls} edge="right" bar={bars.includes('right')} step={resizeText} />
        <CornerButton
          corner="copy"
          controls={controls}
          step={textTour?.getContext('CopyLayerButton')}
          onPress={onCopy}
        />
        <CornerButton
          corner="delete"
          controls={controls}
          step={textTour?.getContext('DeleteLayerButton')}
          onPress={onDelete}
        />
      </Overlay>
    </NotCaptured>
  );
}

interface CornerButtonProps {
  corner: Corner;
  controls: LayerControls;
  step?: CopilotContext;
  onPress(): void;
}

const icons = { copy: 'copy-outline', delete: 'trash-2-outline' } as const;

/** The finger must count as taken even without handlers, or the panel would see a tap beside the layers. */
const noHandlers: FingerHandlers = {};

/**
 * The button sits at a fixed corner of the border, and an animated translation then shifts it
 * according to the layer's live transform and the panel's size.
 */
function CornerButton({ corner, controls: { shown }, step, onPress }: CornerButtonProps) {
  const panel = use(PanelFingersContext)!;
  // Taken out of `panel` so that the worklet below captures only this shared value, not the
  // gesture beside it.
  const panelSize = panel.size;
  const onPanel = useAnimatedStyle(() => {
    const size = panelSize.get();
    // The size is undefined until the panel's first layout. Until then the button stays at its
    // plain corner.
    const { x, y } = size ? buttonShift(shown.get(), corner, size) : { x: 0, y: 0 };
    return { transform: [{ translateX: x }, { translateY: y }] };
  });

  return (
    <Animated.View style={[styles.corner, styles[corner], onPanel]}>
      <GestureDetector gesture={useFingers(noHandlers, panel)}>
        <Touchable
          aria-label={tr(`screens.contentCreator.layers.${corner}`)}
          style={styles.button}
          onPress={() => onPress()}
        >
          <Step context={step}>
            <ViewStep style={styles.circle}>
              <Icon name={icons[corner]} width={12} height={12} fill="#292929" />
            </ViewStep>
          </Step>
        </Touchable>
      </GestureDetector>
    </Animated.View>
  );
}

/**
 * Puts the centre of a button `BUTTON_DISTANCE` outside the border on both axes. With a distance
 * of 10 and a side of 40, the offset would be -30, and half the side further in is -10.
 */
const CORNER = -BUTTON_DISTANCE - BUTTON_SIDE / 2;

// The colours are the same in both themes, because the border lies on the user's picture. The outline makes
// the border visible on a white picture.
const styles = StyleSheet.create({
  above: { position: 'absolute', inset: 0, zIndex: 1000 },
  overlay: { position: 'absolute', left: 0, top: 0, pointerEvents: 'box-none' },
  frame: {
    flex: 1,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#fff',
    outlineWidth: StyleSheet.hairlineWidth,
    outlineStyle: 'solid',
    outlineColor: '#00000040',
    pointerEvents: 'none',
  },
  corner: { position: 'absolute', top: CORNER },
  delete: { left: CORNER },
  copy: { right: CORNER },
  button: { width: BUTTON_SIDE, height: BUTTON_SIDE, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 0 2px #00000080',
  },
});
