import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { showError } from '../../../core/errors/flashMessages';
import type { Size } from '../../../core/geometry';
import { tr } from '../../../i18n/tr';
import { loadPixelReader, type PixelReader } from '../../../platform/drawing/pixelReader';
import type { CapturedView } from '../../../platform/media/captureParts';
import { captureView } from '../../../platform/media/captureView';
import { limitedValue, type Point } from '../../model/geometry';

const SIZE = 200;
const MIN_MOVE = 10;

interface PickerCircleProps {
  /** The view whose colours are picked. The ring lies in a parent of the same size, and starts in its middle. */
  containerRef: CapturedView;
  area: Size;
  onSelected(color: string): void;
  /** The view could not be read, and the user has been told. */
  onFailed(): void;
}

/** The eyedropper: where the user lets it go, it picks the colour under its cross. */
export function PickerCircle({ containerRef, area, onSelected, onFailed }: PickerCircleProps) {
  const [reader, setReader] = useState<PixelReader>();
  const [centre, setCentre] = useState<Point>({ x: area.width / 2, y: area.height / 2 });
  const grip = useRef({ finger: centre, centre, moved: false });
  const giveUp = useEffectEvent(onFailed);

  useEffect(() => {
    let wanted = true;
    captureView(containerRef)
      .then(loadPixelReader)
      .then(setReader, (failure: unknown) => {
        if (!wanted) return;
        showError(tr('error'), tr('errors.tryAgain'), failure);
        giveUp();
      });
    return () => {
      wanted = false;
    };
  }, [containerRef]);

  const colorAt = ({ x, y }: Point) =>
    reader?.colorAt((x * reader.width) / area.width, (y * reader.height) / area.height);
  const fingerOf = ({ nativeEvent }: GestureResponderEvent) => ({
    x: nativeEvent.pageX,
    y: nativeEvent.pageY,
  });

  function follow(event: GestureResponderEvent): Point {
    const { x, y } = fingerOf(event);
    const start = grip.current;
    const [dx, dy] = [x - start.finger.x, y - start.finger.y];
    start.moved ||= Math.hypot(dx, dy) >= MIN_MOVE;
    if (!start.moved) return start.centre;
    // It may leave the panel, but not so far that it couldn't be caught again.
    const reach = SIZE / 4;
    const next = {
      x: limitedValue(start.centre.x + dx, area.width + reach, -reach),
      y: limitedValue(start.centre.y + dy, area.height + reach, -reach),
    };
    setCentre(next);
    return next;
  }

  return (
    <View
      testID="eyedropper"
      aria-busy={!reader}
      style={[
        styles.ring,
        { left: centre.x - SIZE / 2, top: centre.y - SIZE / 2, borderColor: colorAt(centre) || LINES },
      ]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => void (grip.current = { finger: fingerOf(event), centre, moved: false })}
      onResponderMove={(event) => void follow(event)}
      onResponderRelease={(event) => {
        const color = colorAt(follow(event));
        if (grip.current.moved && color) onSelected(color);
      }}
    >
      <View style={[styles.circle, { width: SIZE, height: SIZE }]} />
      <View style={[styles.circle, { width: 0.8 * SIZE, height: 0.8 * SIZE }]} />
      <View style={[styles.line, { width: 1, height: 0.15 * SIZE }]} />
      <View style={[styles.line, { width: 0.15 * SIZE, height: 1 }]} />
    </View>
  );
}

// It lies on the user's picture, whatever the theme.
const LINES = 'lightgray';

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 0.1 * SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: { position: 'absolute', borderRadius: SIZE, borderWidth: 1, borderColor: LINES },
  line: { position: 'absolute', backgroundColor: LINES },
});
