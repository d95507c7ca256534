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
  /** The view whose colours are picked. The ring's parent must have the same size. */
  containerRef: CapturedView;
  area: Size;
  onSelected(color: string): void;
  /** Called when the view can't be read. The user has been told already. */
  onFailed(): void;
}

/** The eyedropper: a ring that the user drags. On release it picks the colour under its cross. */
export function PickerCircle({ containerRef, area, onSelected, onFailed }: PickerCircleProps) {
  const [reader, setReader] = useState<PixelReader>();
  const [centre, setCentre] = useState<Point>({ x: area.width / 2, y: area.height / 2 });
  const drag = useRef({ finger: centre, centre, moved: false });
  const reportFailure = useEffectEvent(onFailed);

  useEffect(() => {
    let mounted = true;
    captureView(containerRef)
      .then(loadPixelReader)
      .then(setReader, (failure: unknown) => {
        if (!mounted) return;
        showError(tr('error'), tr('errors.tryAgain'), failure);
        reportFailure();
      });
    return () => {
      mounted = false;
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
    const start = drag.current;
    const [dx, dy] = [x - start.finger.x, y - start.finger.y];
    start.moved ||= Math.hypot(dx, dy) >= MIN_MOVE;
    if (!start.moved) return start.centre;
    // The ring may leave the panel, but not so far that the user can't grab it again.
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
        { left: centre.x - SIZE / 2, top: centre.y - SIZE / 2, borderColor: colorAt(centre) || LINE_COLOR },
      ]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => void (drag.current = { finger: fingerOf(event), centre, moved: false })}
      onResponderMove={(event) => void follow(event)}
      onResponderRelease={(event) => {
        const color = colorAt(follow(event));
        if (drag.current.moved && color) onSelected(color);
      }}
    >
      <View style={[styles.circle, { width: SIZE, height: SIZE }]} />
      <View style={[styles.circle, { width: 0.8 * SIZE, height: 0.8 * SIZE }]} />
      <View style={[styles.line, { width: 1, height: 0.15 * SIZE }]} />
      <View style={[styles.line, { width: 0.15 * SIZE, height: 1 }]} />
    </View>
  );
}

// The same in both themes, since the ring lies on the user's picture.
const LINE_COLOR = 'lightgray';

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
  circle: { position: 'absolute', borderRadius: SIZE, borderWidth: 1, borderColor: LINE_COLOR },
  line: { position: 'absolute', backgroundColor: LINE_COLOR },
});
