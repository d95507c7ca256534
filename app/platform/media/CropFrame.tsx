import { useRef } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewProps } from 'react-native';

import { tr } from '../../i18n/tr';
import { darkroom } from '../dialogs/look';
import { dragCorner, moveFrame, type Corner } from './cropGeometry';
import type { PixelRect, PixelSize } from './PickedMedia';

/** The margin around the picture for the handles at the corners. */
export const HANDLE_REACH = 24;
const MIN_SIDE = 56;
const KEY_STEP = 10;

const corners: Corner[] = [
  { x: -1, y: -1 },
  { x: 1, y: -1 },
  { x: -1, y: 1 },
  { x: 1, y: 1 },
];
const arrows: Record<string, [number, number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

interface Props {
  /** In pixels of the picture. */
  frame: PixelRect;
  picture: PixelSize;
  ratio?: number;
  /** Points on the screen per pixel of the picture. */
  scale: number;
  onChange(frame: PixelRect): void;
}

/** The cropper's frame. It covers the picture and its margin of `HANDLE_REACH`. */
export function CropFrame({ frame, picture, ratio, scale, onChange }: Props) {
  const grip = useRef({ frame, pageX: 0, pageY: 0 });

  function changed(from: PixelRect, corner: Corner | undefined, dx: number, dy: number): PixelRect {
    if (!corner) return moveFrame(from, dx / scale, dy / scale, picture);
    return dragCorner(from, corner, dx / scale, dy / scale, {
      picture,
      ratio,
      smallestSide: MIN_SIDE / scale,
    });
  }

  function onGrip({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    grip.current = { frame, pageX, pageY };
  }

  function onDrag({ nativeEvent: { pageX, pageY } }: GestureResponderEvent, corner?: Corner) {
    onChange(changed(grip.current.frame, corner, pageX - grip.current.pageX, pageY - grip.current.pageY));
  }

  // Key events exist only in the browser.
  const keys = {
    tabIndex: 0,
    onKeyDown({ key, shiftKey }: KeyboardEvent) {
      const [x, y] = arrows[key] ?? [0, 0];
      onChange(changed(frame, shiftKey ? { x: 1, y: 1 } : undefined, x * KEY_STEP, y * KEY_STEP));
    },
  } as unknown as ViewProps;

  const [left, top, width, height] = [
    frame.x * scale,
    frame.y * scale,
    frame.width * scale,
    frame.height * scale,
  ];
  const shade = {
    borderLeftWidth: left,
    borderTopWidth: top,
    borderRightWidth: Math.max(0, picture.width * scale - left - width),
    borderBottomWidth: Math.max(0, picture.height * scale - top - height),
  };

  return (
    <>
      <View style={[styles.shade, shade]} />
      <View
        role="group"
        aria-label={tr('browser.cropArea')}
        style={[styles.frame, { left: left + HANDLE_REACH, top: top + HANDLE_REACH, width, height }]}
        onStartShouldSetResponder={() => true}
        onResponderGrant={onGrip}
        onResponderMove={(event) => onDrag(event)}
        onResponderRelease={(event) => onDrag(event)}
        {...keys}
      >
        <View style={[styles.guides, styles.columns]} />
        <View style={[styles.guides, styles.rows]} />
      </View>
      {corners.map((corner, index) => (
        <View
          key={index}
          testID={`crop-corner-${index}`}
          style={[
            styles.handle,
            { left: left + (corner.x > 0 ? width : 0), top: top + (corner.y > 0 ? height : 0) },
          ]}
          onStartShouldSetResponder={() => true}
          onResponderGrant={onGrip}
          onResponderMove={(event) => onDrag(event, corner)}
          onResponderRelease={(event) => onDrag(event, corner)}
        >
          <View
            style={[
              styles.mark,
              {
                transform: [
                  { scaleX: -corner.x },
                  { scaleY: -corner.y },
                  { translateX: 8 },
                  { translateY: 8 },
                ],
              },
            ]}
          />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: HANDLE_REACH, borderColor: darkroom.shade },
  frame: { position: 'absolute', borderWidth: 1, borderColor: darkroom.text },
  guides: { position: 'absolute', borderColor: darkroom.guide, pointerEvents: 'none' },
  columns: { top: 0, bottom: 0, left: '33.3%', right: '33.3%', borderLeftWidth: 1, borderRightWidth: 1 },
  rows: { left: 0, right: 0, top: '33.3%', bottom: '33.3%', borderTopWidth: 1, borderBottomWidth: 1 },
  handle: {
    position: 'absolute',
    width: HANDLE_REACH * 2,
    height: HANDLE_REACH * 2,
    alignItems: 'center',
    justifyContent: 'center',
    cursor: 'pointer',
  },
  mark: { width: 22, height: 22, borderLeftWidth: 4, borderTopWidth: 4, borderColor: darkroom.text },
});
