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

/** So many can all be drawn anew for each frame of a drag. Among more, a layer at rest is a sprite. */
const FEW_LAYERS = 6;
/** Among more, even sprites are too slow on a weak device, and it pays to merge them when a drag begins. */
const MANY_LAYERS = 24;

/** Neighbours in the stack, as one picture. */
interface Merged {
  layers: Layer[];
  image: SkImage;
}

const nothingMerged: Merged[] = [];

interface DrawingPassProps {
  /** Those that it draws, the lowest first. */
  layers: Layer[];
  document: ContentCreatorStore;
  channels: CanvasSharedValues;
}

/** The scene of one of the panel's canvases. A capture gets every layer as a drawing, which is sharp at any size. */
export const DrawingPass = observer(function DrawingPass({ layers, document, channels }: DrawingPassProps) {
  // Asked only where it matters, or each selection would draw every canvas anew.
  const spriteable = layers.length > FEW_LAYERS && !document.capturing;
  const { activeTransform } = channels;
  const [sprites] = useState(() => new WeakMap<Layer, SkImage | undefined>());
  const [merged, setMerged] = useState(nothingMerged);
  useDisposal(merged, () => merged.forEach(({ image }) => image.dispose()));

  const onHeld = useLatest((heldId: string | null) => {
    if (heldId === null || layers.length <= MANY_LAYERS) return setMerged(nothingMerged);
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
          channels={channels}
          sprites={spriteable && layer !== document.active ? sprites : undefined}
          hidden={!!run}
        />
      </Fragment>
    );
  });
});
