import { Image, type SkImage } from '@shopify/react-native-skia';
import { observer } from 'mobx-react-lite';
import { Fragment, useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useLatest } from '../../../core/useLatest';
import type { ContentCreatorStore } from '../../model/ContentCreatorStore';
import type { Layer } from '../../model/DraggableItemStore';
import type { CanvasSharedValues } from '../gestures/sharedValues';
import { DrawnLayer } from './DrawnLayer';
import { mergeSprites } from './mergeSprites';
import { useDisposal } from './useDisposal';

/**
 * Up to this number, each frame of a drag redraws all layers. With more, layers that don't move are sprites.
 */
const MAX_DRAWINGS = 6;
/** With more layers, even sprites are too slow on a weak device, so they are merged when a drag begins. */
const MAX_SPRITES = 24;

/** Neighbouring layers, merged into one picture. */
interface Merged {
  layers: Layer[];
  image: SkImage;
}

const nothingMerged: Merged[] = [];

interface DrawingPassProps {
  /** The layers to draw, from back to front. */
  layers: Layer[];
  document: ContentCreatorStore;
  sharedValues: CanvasSharedValues;
}

/**
 * The content of one of the panel's canvases. A capture uses no sprites, because they aren't sharp enough.
 */
export const DrawingPass = observer(function DrawingPass({
  layers,
  document,
  sharedValues,
}: DrawingPassProps) {
  // Check this before `document.active` is read below: after that, each selection re-renders the canvas.
  const spriteable = layers.length > MAX_DRAWINGS && !document.capturing;
  const { activeTransform } = sharedValues;
  const [sprites] = useState(() => new WeakMap<Layer, SkImage | undefined>());
  const [merged, setMerged] = useState(nothingMerged);
  useDisposal(merged, () => merged.forEach(({ image }) => image.dispose()));

  const onHeld = useLatest((heldId: string | null) => {
    if (heldId === null || layers.length <= MAX_SPRITES) return setMerged(nothingMerged);
    const runs: Layer[][] = [[]];
    for (const layer of layers) {
      if (layer.record.id !== heldId && sprites.get(layer)) runs.at(-1)!.push(layer);
      else runs.push([]);
    }
    const spriteOf = (layer: Layer) => ({ record: layer.record, image: sprites.get(layer)! });
    setMerged(
      runs
        .filter((run) => run.length > 1)
        .map((run) => ({ layers: run, image: mergeSprites(run.map(spriteOf), document.paneSize) })),
    );
  });

  useAnimatedReaction(
    () => (activeTransform.get().dragging ? activeTransform.get().id : null),
    (heldId, before) => {
      if (heldId !== before) scheduleOnRN(onHeld, heldId);
    },
  );

  return layers.map((layer) => {
    const run = spriteable ? merged.find((one) => one.layers.includes(layer)) : undefined;
    return (
      <Fragment key={layer.record.id}>
        {run?.layers[0] === layer && (
          <Image image={run.image} x={0} y={0} {...document.paneSize} fit="fill" />
        )}
        <DrawnLayer
          layer={layer}
          sharedValues={sharedValues}
          sprites={spriteable && layer !== document.active ? sprites : undefined}
          hidden={!!run}
        />
      </Fragment>
    );
  });
});
