/*
 * Shows the current step of a tour above the app: a dimmed backdrop with a hole around the target,
 * and a bubble with the tooltip. `TourOverlay` follows the store and mounts `Run` while a step is
 * shown. `Run` passes its own layer and the target's anchor to `useSpotlight`, whose measurements
 * place both the backdrop and the bubble; until the first one arrives, neither is drawn. Escape,
 * the back button, the accessibility escape and a tap outside all end in `store.dismiss()`.
 */
import { type ReactNode, use, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';

import type { Size } from '../../core/geometry';
import { radius } from '../../core/theme/metrics';
import { makeStyles, ThemeContext } from '../../core/theme/ThemeContext';
import { takeBackButton } from '../../platform/device/backButton';
import { TopLayer } from '../../platform/dialogs/TopLayer';
import { useUiPriority } from '../../platform/dialogs/uiPriority';
import { useEntrance } from '../../platform/dialogs/useEntrance';
import { useEscapeKey } from '../../platform/keyboard/useEscapeKey';
import { scrollIntoView } from '../../platform/scrolling/scrollIntoView';
import { DOUBLE_TAP_MS } from '../../platform/taps/tapLimits';
import { useDropSecondTap } from '../../platform/taps/useDropSecondTap';
import type { Copilot } from '../../ui/Step';
import type { ShownStep, TourStore } from '../TourStore';
import { CopilotTooltip } from './CopilotTooltip';
import {
  ARROW_SIZE,
  type Box,
  HOLE_RADIUS,
  isWithin,
  placeTooltip,
  roundedRectangleSvgPath,
  tooltipWidth,
} from './spotlight';
import { useSpotlight } from './useSpotlight';

const backdropColors = { light: 'rgba(0, 0, 0, 0.4)', dark: 'rgba(128, 128, 128, 0.4)' };

export function TourOverlay({ store }: { store: TourStore }) {
  // React compares snapshots by identity, so the store must return the same `shown` object until
  // the step really changes. `subscribe` is passed without its store, so it must not depend on how
  // it is called.
  const shown = useSyncExternalStore(store.subscribe, () => store.shown);
  if (!shown) return null;
  return (
    <TopLayer>
      <Run store={store} shown={shown} />
    </TopLayer>
  );
}

/**
 * Stays mounted from step to step, so the backdrop's entrance belongs to the whole run, while the
 * keyed `Bubble` gets a fresh one for a new step.
 */
function Run({ store, shown }: { store: TourStore; shown: ShownStep }) {
  const { target, scrollView } = shown;
  const layer: Copilot['ref'] = useRef(null);
  const spotlight = useSpotlight(layer, target.anchor);
  const entrance = useEntrance();
  // A ref, because a new time must not cause a render.
  const shownAt = useRef(0);
  // The browser's top layer has no height of its own.
  const { height: minHeight } = useWindowDimensions();

  useUiPriority('tip');
  useDropSecondTap();
  useEscapeKey(() => store.dismiss());
  // `takeBackButton` returns the cleanup, which gives the button back when the overlay goes.
  useEffect(() => takeBackButton(() => store.dismiss()), [store]);

  // `void` keeps the assigned number from being returned as a cleanup.
  useEffect(() => void (shownAt.current = Date.now()), [target]);

  function onPressOutside() {
    // The second tap of a double tap on "Next" may hit the backdrop. It must not end the run.
    if (Date.now() - shownAt.current > DOUBLE_TAP_MS) store.dismiss();
  }

  // Runs again when the target leaves the view: buttons that load late can push it away.
  const isInView = !spotlight || isWithin(spotlight.target, spotlight.canvas);
  // `isInView` is not read inside, but its change is what triggers another scroll. It counts as
  // true before the first measurement. A target larger than the canvas stays out of view, so it
  // causes no repeated scrolling.
  useEffect(() => {
    if (target.anchor.current) scrollIntoView(target.anchor.current, scrollView);
  }, [target, scrollView, isInView]);

  // The backdrop claims all touches that reach it, also those over the hole, so the app below gets
  // none. The bubble is a later sibling and lies on top, so its buttons still work.
  // `collapsable={false}` keeps a native view for `layer` to measure.
  return (
    <View
      ref={layer}
      collapsable={false}
      style={[StyleSheet.absoluteFill, { minHeight }]}
      onAccessibilityEscape={() => store.dismiss()}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, { opacity: entrance }]}
        onStartShouldSetResponder={() => true}
        onResponderRelease={onPressOutside}
      >
        {spotlight && <Backdrop hole={spotlight.hole} canvas={spotlight.canvas} />}
      </Animated.View>
      {spotlight && (
        <Bubble key={target.context.stepKey} target={spotlight.target} canvas={spotlight.canvas}>
          <CopilotTooltip store={store} shown={shown} />
        </Bubble>
      )}
    </View>
  );
}

function Backdrop({ hole, canvas }: { hole: Box; canvas: Size }) {
  const styles = useStyles();
  const fill = backdropColors[use(ThemeContext).currentTheme];
  // A side below 6 has no room for two corners of radius 3, and the path's straight parts would
  // turn negative. This also covers the zero-sized target that `measure` returns for a control
  // that renders nothing: a plain backdrop without a hole.
  if (Math.min(hole.width, hole.height) < 2 * HOLE_RADIUS)
    return <View style={[canvas, { backgroundColor: fill }]} />;
  return (
    <>
      {/* Not the size of `canvas`: phones would round it down to full points and leave a bright edge. */}
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Path d={roundedRectangleSvgPath(hole, canvas)} fill={fill} fillRule="evenodd" />
      </Svg>
      <View
        testID="tour-spotlight"
        style={[styles.ring, { left: hole.x, top: hole.y, width: hole.width, height: hole.height }]}
      />
    </>
  );
}

function Bubble({ target, canvas, children }: { target: Box; canvas: Size; children: ReactNode }) {
  const styles = useStyles();
  const entrance = useEntrance();
  // 0 means not measured yet. The first render is placed with height 0 and kept invisible;
  // `onLayout` then reports the real height, and the second render has the right place. Without
  // this, a bubble above its target would first appear over it.
  const [height, setHeight] = useState(0);
  const { left, top, arrow } = placeTooltip(target, height, canvas, useSafeAreaInsets());
  return (
    <Animated.View style={[styles.place, { left, top, width: tooltipWidth(canvas), opacity: entrance }]}>
      <View
        style={[styles.bubble, height === 0 && styles.unmeasured]}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {arrow && (
          <View style={[styles.arrow, { [arrow.edge]: -ARROW_SIZE / 2, left: arrow.x - ARROW_SIZE / 2 }]} />
        )}
        {children}
      </View>
    </Animated.View>
  );
}

/**
 * The ring is an outline, not a border, so it lies around the hole and covers none of the target.
 * The arrow is a square turned by 45 degrees in the bubble's colour, half of it outside the edge.
 */
const useStyles = makeStyles((theme) => ({
  ring: {
    position: 'absolute',
    borderRadius: HOLE_RADIUS,
    outlineColor: theme['color-primary-active'],
    outlineStyle: 'solid',
    outlineWidth: 2,
  },
  place: { position: 'absolute' },
  bubble: {
    borderRadius: radius.small,
    backgroundColor: theme['background-basic-color-1'],
    boxShadow: `0 8px 28px ${theme['background-backdrop-color']}`,
  },
  unmeasured: { opacity: 0 },
  arrow: {
    position: 'absolute',
    width: ARROW_SIZE,
    height: ARROW_SIZE,
    borderRadius: 2,
    backgroundColor: theme['background-basic-color-1'],
    transform: [{ rotate: '45deg' }],
  },
}));
