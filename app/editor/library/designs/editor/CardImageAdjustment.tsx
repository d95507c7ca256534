/*
 * Lets the user move a photo over a card's art until it fits the outline, and draws the result to
 * a file. On the screen, the art lies under a canvas that shows the photo; `drawCardImage` renders
 * the same `FittedPicture` without the art or the border. Both take their transform from the
 * fitting's placement within a frame, which is what ties the file to the preview.
 */
import { Group } from '@shopify/react-native-skia';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import {
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
} from 'react-native-reanimated';

import type { CardVersion } from '../../../../cards/cardRecords';
import { regularCardImageSource } from '../../../../cards/cardSources';
import type { Size } from '../../../../core/geometry';
import { tinyCardIcon } from '../../../../core/media/tinyCardIcon';
import { useTheme } from '../../../../core/theme/ThemeContext';
import { drawToFile } from '../../../../platform/drawing/drawStill';
import { Picture } from '../../../../ui';
import { FittedPicture } from '../../../fitting/FittedPicture';
import { FittingArea } from '../../../fitting/FittingArea';
import { FittingCanvas } from '../../../fitting/FittingCanvas';
import { type Placement, transformOf } from '../../../fitting/placement';
import type { Fitting } from '../../../fitting/useFitting';
import { exportBox } from './rarityFiles';

interface CardImageAdjustmentProps {
  image: string;
  tiny: boolean;
  /** The design whose art shows the outline to fit to. */
  version: CardVersion;
  fitting: Fitting;
  card: Size;
}

/** The picture is translucent while it moves, so that the user sees the outline under it. */
export function CardImageAdjustment({ image, tiny, version, fitting, card }: CardImageAdjustmentProps) {
  const theme = useTheme();
  const { grabbedAt } = fitting;
  // Affects the preview alone: `drawCardImage` does not read it, so the intro cannot change the
  // size of the picture in the file.
  const intro = useSharedValue(1.3);
  // The picture is opaque only when the intro rests at 1 and nothing is grabbed. The exact
  // comparison works because a finished spring sets its value to the target; on the way from 1.3
  // over 1.4 the opacity is 0.7.
  const opacity = useDerivedValue(() => (intro.get() === 1 && !grabbedAt.get() ? 1 : 0.7));
  // Waits 600 ms, swells to 1.4 and settles at 1. The shared value keeps its identity, so this
  // runs once per mount; the editor mounts the component anew for the small picture, where the
  // intro plays again.
  useEffect(() => intro.set(withDelay(600, withSequence(withSpring(1.4), withSpring(1)))), [intro]);

  // This is the size of the exported picture, not the size on the screen, so the canvas also gets
  // the card's width.
  const frame = exportBox(version.season, tiny);
  const art = tiny
    ? tinyCardIcon(version.image, version.season).imageSource
    : regularCardImageSource(version);
  return (
    <FittingArea fitting={fitting} style={card}>
      <Picture source={art} fit="contain" style={StyleSheet.absoluteFill} />
      <FittingCanvas
        fitting={fitting}
        frame={frame}
        width={card.width}
        previewScale={intro}
        borderColor={theme['border-basic-color-4']}
      >
        {(transform) => (
          <Group opacity={opacity}>
            <FittedPicture path={image} frame={frame} transform={transform} />
          </Group>
        )}
      </FittingCanvas>
    </FittingArea>
  );
}

/** Draws only the user's picture, on a transparent background. */
export async function drawCardImage(image: string, frame: Size, placement: Placement): Promise<string> {
  // The transform is computed for this frame, so `frame` must be the one in which the user fitted
  // the picture, or the photo would end up in another place.
  const scene = <FittedPicture path={image} frame={frame} transform={transformOf(placement, frame)} />;
  return (await drawToFile(scene, frame)).path;
}
