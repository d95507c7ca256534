/*
 * Shows a column of texts that turns under a fixed window; the row in the window is the selected
 * one. The parent owns the selected row, while the shared value position follows the scroll view
 * and drives the fading of the rows. Scrolling by hand reports each row that passes the window. A
 * tap or a key press reports its target at once and then scrolls there, and the ref tapped mutes
 * the rows in between until the target is reached or the user takes over.
 */
import { type ComponentRef, type Ref, useId, useRef } from 'react';
import { Pressable, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { radius, space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { onKeys } from '../../platform/keyboard/onKeys';
import { Text } from '../controls/Text';

interface WheelProps {
  label: string;
  texts: readonly string[];
  rowHeight: number;
  selected: number;
  onSelect: (row: number) => void;
  onEnter: () => void;
  ref?: Ref<ComponentRef<typeof View>>;
}

/**
 * Also the number of spacers at each end, which lets the first and last rows reach the middle.
 * With two rows above the window, a scroll offset of row * rowHeight puts exactly that row into
 * it.
 */
const ROWS_AROUND = 2;
const VISIBLE_ROWS = 2 * ROWS_AROUND + 1;

export function Wheel({ label, texts, rowHeight, selected, onSelect, onEnter, ref }: WheelProps) {
  const styles = useStyles();
  const id = useId();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  /** The scroll position in rows, with fractions while the wheel turns. */
  const position = useSharedValue(selected);
  // The row that a tap or key press is scrolling to, or undefined while the user's own scrolling
  // decides. It is a ref because changing it must not cause a render.
  const tapped = useRef<number>(undefined);
  const lastRow = texts.length - 1;

  // A tapped row is selected at once: confirming during the scroll must not choose a row in between.
  function pass(row: number) {
    // After a tap on row 3 from row 0, rows 1 and 2 are ignored and row 3 clears the target, so
    // later scrolling selects again.
    if (tapped.current === undefined) onSelect(row);
    else if (tapped.current === row) tapped.current = undefined;
  }

  // If the wheel already rounds to this row, no row change will follow that could clear the
  // target. Setting it anyway would leave later scrolling muted, so it stays undefined.
  function turnTo(row: number) {
    tapped.current = Math.round(position.get()) === row ? undefined : row;
    onSelect(row);
    scroller.current?.scrollTo({ y: row * rowHeight, animated: true });
  }

  // Counts from the selected row, not from the scroll position, so quick key presses add up while
  // the wheel is still turning. The limits turn the infinite steps of Home and End into the first
  // and last row: from row 3 of 20, PageDown goes to 8 and End to 19.
  const turnBy = (rows: number) => () => turnTo(Math.min(lastRow, Math.max(0, selected + rows)));
  // oxlint-disable-next-line react/refs -- the actions only run on a key press
  const keys = onKeys({
    ArrowUp: turnBy(-1),
    ArrowDown: turnBy(1),
    PageUp: turnBy(-VISIBLE_ROWS),
    PageDown: turnBy(VISIBLE_ROWS),
    Home: turnBy(-Infinity),
    End: turnBy(Infinity),
    Enter: onEnter,
  });

  // Runs when the user drags, touches or turns the mouse wheel during a scroll to a target. The
  // target may now never be reached, so it is dropped, and the row at the window is selected
  // because its passing was muted.
  function takeOver() {
    if (tapped.current === undefined) return;
    tapped.current = undefined;
    onSelect(Math.round(position.get()));
  }

  // Runs as a worklet and calls back to the JavaScript thread only when the rounded row changes,
  // not on each scroll event. The limits absorb the bounce past either end. With rows of 36
  // points, an offset of 100 gives position 2.78 and therefore row 3.
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    const before = Math.round(position.get());
    position.set(Math.min(lastRow, Math.max(0, contentOffset.y / rowHeight)));
    const row = Math.round(position.get());
    if (row !== before) scheduleOnRN(pass, row);
  });

  // One spacer per row, because the browser snaps to the top of each child.
  const spacers = Array.from({ length: ROWS_AROUND }, (_, key) => (
    <View key={key} style={{ height: rowHeight }} />
  ));

  // Keyboard focus stays on the outer view, which handles the keys and names the selected row
  // through aria-activedescendant. The scroll view and the rows have a tabIndex of -1, so Tab
  // doesn't stop at each of them.
  return (
    <View
      ref={ref}
      role="radiogroup"
      aria-label={label}
      aria-activedescendant={`${id}-${selected}`}
      tabIndex={0}
      {...keys}
      style={[styles.wheel, { height: rowHeight * VISIBLE_ROWS }]}
    >
      <View style={[styles.window, { top: rowHeight * ROWS_AROUND, height: rowHeight }]} />
      <Animated.ScrollView
        ref={scroller}
        tabIndex={-1}
        pagingEnabled
        snapToInterval={rowHeight}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onScrollBeginDrag={takeOver}
        onTouchMove={takeOver}
        {...{ onWheel: takeOver }}
        // A key press may have changed the row before the layout.
        onContentSizeChange={() => scroller.current?.scrollTo({ y: selected * rowHeight, animated: false })}
      >
        {spacers}
        {texts.map((text, row) => (
          <Pressable
            key={row}
            id={`${id}-${row}`}
            tabIndex={-1}
            role="radio"
            aria-checked={row === selected}
            onPress={() => turnTo(row)}
          >
            <WheelRow text={text} row={row} height={rowHeight} position={position} />
          </Pressable>
        ))}
        {spacers}
      </Animated.ScrollView>
    </View>
  );
}

interface WheelRowProps {
  text: string;
  row: number;
  height: number;
  position: SharedValue<number>;
}

function WheelRow({ text, row, height, position }: WheelRowProps) {
  const styles = useStyles();
  // Follows the position without rendering React again. Half a row away from the window, a text
  // has an opacity of 0.81 and a scale of 0.96; from three rows away it is invisible.
  const depth = useAnimatedStyle(() => {
    const away = Math.abs(position.get() - row);
    return {
      opacity: interpolate(away, [0, 1, 2, 3], [1, 0.62, 0.34, 0], 'clamp'),
      transform: [{ scale: interpolate(away, [0, 3], [1, 0.76], 'clamp') }],
    };
  });
  return (
    <Animated.View style={[styles.row, { height }, depth]}>
      <Text category="s1" numberOfLines={1} selectable={false} style={styles.text}>
        {text}
      </Text>
    </Animated.View>
  );
}

const useStyles = makeStyles((theme) => ({
  wheel: { marginHorizontal: space(3), borderRadius: radius.small },
  window: {
    position: 'absolute',
    left: space(1),
    right: space(1),
    borderRadius: radius.small,
    backgroundColor: theme['background-basic-color-4'],
  },
  row: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: space(3) },
  text: { fontSize: 17 },
}));
