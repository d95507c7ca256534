import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';

import { TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { onKeys } from '../../platform/keyboard/onKeys';
import { moveThumb, nearestThumb, shareOf, type SliderScale } from './sliderRules';

/** The track is shorter than the slider by this: half a thumb at either end. */
export const SLIDER_THUMB_SIZE = 24;

interface SliderProps<Value, Label> extends SliderScale {
  /** During a drag the slider shows the finger's value instead. */
  value: Value;
  /** Called for each change during a drag. */
  onChange?: (value: Value) => void;
  /** Called when the finger lifts. */
  onComplete?: (value: Value) => void;
  accessibilityLabel: Label;
  style?: StyleProp<ViewStyle>;
}

export function Slider({
  value,
  onChange,
  onComplete,
  accessibilityLabel,
  ...rest
}: SliderProps<number, string>) {
  return (
    <Track
      {...rest}
      value={[value]}
      accessibilityLabel={[accessibilityLabel]}
      onChange={([moved]) => onChange?.(moved!)}
      onComplete={([moved]) => onComplete?.(moved!)}
    />
  );
}

/** Two thumbs, which can meet but not pass each other. */
export const RangeSlider = Track<[start: number, end: number]>;

interface Drag<Values> {
  /** The x coordinate of the track's start on the page. */
  origin: number;
  thumb: number | undefined;
  values: Values;
}

function Track<Values extends number[]>({
  value,
  onChange,
  onComplete,
  accessibilityLabel,
  style,
  ...scale
}: SliderProps<Values, string[]>) {
  const styles = useStyles();
  const length = useRef(1);
  const drag = useRef<Drag<Values>>(undefined);
  const [held, setHeld] = useState<Values>();
  const values = held ?? value;
  const span = scale.max - scale.min;
  const shares = values.map((each) => shareOf(each, scale) * 100);
  const [from = 0, to = 0] = shares.length > 1 ? shares : [0, ...shares];

  function grab(event: GestureResponderEvent) {
    const { pageX, locationX } = event.nativeEvent;
    drag.current = { origin: pageX - locationX + SLIDER_THUMB_SIZE / 2, thumb: undefined, values: value };
    follow(event);
    // Keeps a native scroll view around the slider from taking over the gesture.
    return true;
  }

  function follow({ nativeEvent }: GestureResponderEvent) {
    const now = drag.current;
    if (!now) return;
    const pointed = scale.min + ((nativeEvent.pageX - now.origin) / length.current) * span;
    now.thumb ??= nearestThumb(now.values, moveThumb([pointed], 0, pointed, scale)[0]!);
    if (now.thumb === undefined) return;
    const moved = moveThumb(now.values, now.thumb, pointed, scale);
    if (moved[now.thumb] === now.values[now.thumb]) return;
    now.values = moved;
    setHeld(moved);
    onChange?.(moved);
  }

  function release() {
    if (drag.current) onComplete?.(drag.current.values);
    drag.current = undefined;
    setHeld(undefined);
  }

  const nudge = (thumb: number, steps: number) => () => {
    const moved = moveThumb(values, thumb, values[thumb]! + steps * (scale.step || span / 100), scale);
    onChange?.(moved);
    onComplete?.(moved);
  };

  return (
    <View
      style={[styles.slider, style]}
      onLayout={({ nativeEvent }) =>
        (length.current = Math.max(1, nativeEvent.layout.width - SLIDER_THUMB_SIZE))
      }
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={release}
    >
      <View style={styles.track}>
        <View style={[styles.filled, { left: `${from}%`, width: `${to - from}%` }]} />
        {values.map((each, thumb) => (
          <View
            key={thumb}
            accessible
            role="slider"
            tabIndex={0}
            aria-label={accessibilityLabel[thumb]}
            {...spoken(each, scale)}
            accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
            onAccessibilityAction={({ nativeEvent }) =>
              nudge(thumb, nativeEvent.actionName === 'increment' ? 1 : -1)()
            }
            {...onKeys({
              ArrowLeft: nudge(thumb, -1),
              ArrowDown: nudge(thumb, -1),
              ArrowRight: nudge(thumb, 1),
              ArrowUp: nudge(thumb, 1),
              Home: nudge(thumb, -Infinity),
              End: nudge(thumb, Infinity),
            })}
            style={[styles.thumb, { left: `${shares[thumb]!}%` }]}
          />
        ))}
      </View>
    </View>
  );
}

/** Phones accept only integers here, so the exact value is given as text. */
const spoken = (value: number, { min, max }: SliderScale) => ({
  'aria-valuemin': Math.floor(min),
  'aria-valuemax': Math.ceil(max),
  'aria-valuenow': Math.round(value),
  'aria-valuetext': String(Number(value.toFixed(2))),
});

const THICKNESS = 4;

const useStyles = makeStyles((theme) => ({
  slider: {
    height: TOUCH_TARGET,
    justifyContent: 'center',
    cursor: 'pointer',
    userSelect: 'none',
    touchAction: 'none',
  },
  track: {
    height: THICKNESS,
    marginHorizontal: SLIDER_THUMB_SIZE / 2,
    borderRadius: THICKNESS / 2,
    backgroundColor: theme['border-basic-color-4'],
    // `locationX` is relative to the view that was touched, which must be the slider itself.
    pointerEvents: 'none',
  },
  filled: {
    position: 'absolute',
    height: THICKNESS,
    borderRadius: THICKNESS / 2,
    backgroundColor: theme['text-primary-color'],
  },
  thumb: {
    position: 'absolute',
    top: (THICKNESS - SLIDER_THUMB_SIZE) / 2,
    width: SLIDER_THUMB_SIZE,
    height: SLIDER_THUMB_SIZE,
    marginLeft: -SLIDER_THUMB_SIZE / 2,
    borderRadius: SLIDER_THUMB_SIZE / 2,
    borderWidth: 2,
    borderColor: theme['text-primary-color'],
    backgroundColor: theme['text-control-color'],
  },
}));
