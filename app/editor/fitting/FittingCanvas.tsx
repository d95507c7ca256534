import { Group, type Transforms3d } from '@shopify/react-native-skia';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useDerivedValue } from 'react-native-reanimated';

import type { Size } from '../../core/geometry';
import { DrawingCanvas } from '../../platform/drawing/DrawingCanvas';
import type { PictureTransform } from './FittedPicture';
import { transformOf } from './placement';
import type { Fitting } from './useFitting';

interface FittingCanvasProps {
  fitting: Fitting;
  /** The size of the resulting file in pixels. The scene is drawn in these units. */
  frame: Size;
  /** The frame's width on the screen. */
  width: number;
  borderColor: string;
  /** Enlarges the picture on the screen, but not in the file. */
  previewScale?: SharedValue<number>;
  children(transform: PictureTransform): ReactNode;
}

/** Shows a scene that follows the user's fingers, in a dashed frame. */
export function FittingCanvas({
  fitting,
  frame,
  width,
  borderColor,
  previewScale,
  children,
}: FittingCanvasProps) {
  const { placement, frameWidth } = fitting;
  useEffect(() => frameWidth.set(width), [frameWidth, width]);

  const transform = useDerivedValue<Transforms3d>(() => {
    const { x, y, scale } = placement.get();
    return transformOf({ x, y, scale: scale * (previewScale?.get() ?? 1) }, frame);
  });

  const scale = width / frame.width;
  return (
    <View testID="fitting-frame" style={{ width, height: frame.height * scale }}>
      <DrawingCanvas style={StyleSheet.absoluteFill}>
        <Group transform={[{ scale }]}>{children(transform)}</Group>
      </DrawingCanvas>
      <View style={[StyleSheet.absoluteFill, styles.outline, { borderColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({ outline: { borderWidth: 2, borderRadius: 2, borderStyle: 'dashed' } });
