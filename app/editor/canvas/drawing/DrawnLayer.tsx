import { Group, Image, Paint, type SkImage } from '@shopify/react-native-skia';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';

import { viewsOf } from '../../layers/layerKinds';
import type { Layer } from '../../model/DraggableItemStore';
import type { CanvasSharedValues } from '../gestures/sharedValues';
import { useGroupTransform, useLiveLayer } from '../gestures/useLiveTransform';
import { drawnBounds } from './layerLook';
import { useSprite } from './useSprite';

interface DrawnLayerProps {
  layer: Layer;
  sharedValues: Pick<CanvasSharedValues, 'activeTransform'>;
  /** If given, the layer may be shown as a sprite, which is then added here. */
  sprites?: WeakMap<Layer, SkImage | undefined>;
  /** The layer's sprite is shown as part of a merged picture. */
  hidden?: boolean;
}

export const DrawnLayer = observer(function DrawnLayer({
  layer,
  sharedValues,
  sprites,
  hidden,
}: DrawnLayerProps) {
  const { activeTransform } = sharedValues;
  const record = layer.record;
  const { id, frame, trans, opacity = 1 } = record;
  const Drawing = viewsOf(layer).Drawing!;
  const bounds = drawnBounds(record);
  const sprite = useSprite(record, <Drawing record={record} />, !!sprites);
  const transform = useGroupTransform(useLiveLayer(activeTransform, id, frame, trans));

  useLayoutEffect(() => {
    sprites?.set(layer, sprite);
    return () => void sprites?.delete(layer);
  }, [sprites, layer, sprite]);

  if (hidden) return null;
  return (
    <Group transform={transform}>
      {sprite ? (
        <Image image={sprite} rect={bounds} fit="fill" opacity={opacity} />
      ) : (
        // Without the clip, each blur processes the whole panel. A text can be pulled wider than its record.
        <Group clip={record.kind === 'text' ? undefined : bounds}>
          {/* Fades the layer as a whole. Otherwise the fill would be visible through the border. */}
          <Group layer={opacity < 1 && <Paint opacity={opacity} />}>
            <Drawing record={record} activeTransform={activeTransform} />
          </Group>
        </Group>
      )}
    </Group>
  );
});
