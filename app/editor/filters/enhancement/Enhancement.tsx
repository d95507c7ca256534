/*
 * Draws two pictures on one canvas, both placed by the same shared rectangle, so they stay aligned
 * while the user zooms and moves them. The second is clipped to the area right of `borderX`, a
 * shared value that the divider writes, so a drag changes the clip without a React render. The
 * measured size of the outer view feeds the zoom rectangle, the canvas and the divider's limits.
 * During loading an overlay covers the picture and the divider isn't mounted.
 */
import { Group } from '@shopify/react-native-skia';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';

import type { Size } from '../../../core/geometry';
import { space } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { windowSize } from '../../../platform/device/windowSize';
import { DrawingCanvas } from '../../../platform/drawing/DrawingCanvas';
import { useLoadedImage } from '../../../platform/drawing/loadImage';
import { SmoothImage } from '../../../platform/drawing/SmoothImage';
import { leftToRight } from '../../../platform/views/styles';
import { BallActivityIndicator, Text } from '../../../ui';
import type { Rect } from '../../model/geometry';
import { useParentSize } from '../useParentSize';
import { Divider } from './Divider';
import { useZoomedRect } from './useZoomedRect';

interface Props {
  /** Only its aspect ratio is used. */
  size: Size;
  originalImagePath: string;
  /** Empty until there is one. */
  processedImagePath: string;
  loading: boolean;
}

/** Shows the original picture, and to the right of the divider the enhanced one. */
export function Enhancement({ size, originalImagePath, processedImagePath, loading }: Props) {
  const { onLayout, width, height } = useParentSize();
  const zoom = useZoomedRect({ width, height }, size.width / size.height);
  const { imageRect, gesture, ref } = zoom;
  // Half the window's width and not the view's, which is still 0 in the first render. A shared
  // value keeps its first value, so a later layout doesn't move the line.
  const borderX = useSharedValue(windowSize.width / 2);
  // In view coordinates, outside the photos' transform, so zooming doesn't shift the clip. With a
  // view 400 wide and the border at 150, it starts at 150 and is 250 wide. A border past the right
  // edge gives 0, not a negative width.
  const after = useDerivedValue(() => ({
    x: borderX.get(),
    y: 0,
    width: Math.max(0, width - borderX.get()),
    height,
  }));

  return (
    <View ref={ref} testID="enhancement" style={[leftToRight, styles.view]} onLayout={onLayout}>
      <GestureDetector gesture={gesture}>
        <View collapsable={false} style={StyleSheet.absoluteFill}>
          {width > 0 && (
            <DrawingCanvas style={{ width, height }}>
              <Photo path={originalImagePath} size={size} rect={imageRect} />
              <Group clip={after}>
                <Photo path={processedImagePath} size={size} rect={imageRect} />
              </Group>
            </DrawingCanvas>
          )}
          {!loading && <Divider borderX={borderX} zoom={zoom} view={{ width, height }} />}
        </View>
      </GestureDetector>
      {loading && (
        <View style={[StyleSheet.absoluteFill, styles.waiting]}>
          <BallActivityIndicator refreshHeight={120} />
          <Text style={styles.hint}>{tr('screens.contentCreator.enhancementPrompt')}</Text>
        </View>
      )}
    </View>
  );
}

function Photo({ path, size, rect }: { path: string; size: Size; rect: SharedValue<Rect> }) {
  // The photo is drawn in units of `size` and then scaled by width alone, which relies on `rect`
  // having the ratio of `size`. A `size` 200 wide in a `rect` 300 wide gives the scale 1.5. The
  // translations come first, so that x and y aren't scaled.
  const transform = useDerivedValue(() => {
    const { x, y, width } = rect.get();
    return [{ translateX: x }, { translateY: y }, { scale: width / size.width }];
  });
  return (
    <Group transform={transform}>
      <SmoothImage image={useLoadedImage(path)} rect={{ x: 0, y: 0, ...size }} />
    </Group>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  waiting: { alignItems: 'center', justifyContent: 'center', gap: space(4), backgroundColor: '#00000080' },
  hint: { width: '80%', textAlign: 'center', color: 'white' },
});
