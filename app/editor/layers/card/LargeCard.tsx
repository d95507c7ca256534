import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { largePicture, PictureSize } from '../../../cards/largePictures';
import { showError } from '../../../core/errors/flashMessages';
import { logError } from '../../../core/errors/logError';
import { saveImageLocally } from '../../../core/media/sharing';
import { tr } from '../../../i18n/tr';
import { captureDensity } from '../../../platform/media/captureDensity';
import { captureView } from '../../../platform/media/captureView';
import type { CardLayer } from '../../model/card/cardLayers';
import type { PlayerDraggable } from '../../model/layers';
import { Card } from './Card';

const pixels = { width: 2064, height: 2864 };
const points = { width: pixels.width / captureDensity, height: pixels.height / captureDensity };

interface CaptureRequest {
  record: PlayerDraggable;
  onDone(): void;
}

const currentRequest = observable.box<CaptureRequest | undefined>(undefined, { deep: false });

/** Saves a large picture of the card alone, as it is now. Does nothing while another is being saved. */
export async function download4K(layer: CardLayer): Promise<void> {
  if (currentRequest.get()) return;
  await layer.whileLoading(
    new Promise<void>((onDone) => runInAction(() => currentRequest.set({ record: layer.record, onDone }))),
  );
  runInAction(() => currentRequest.set(undefined));
}

/** Rendered outside the panel, so that the card is saved even if its layer is applied or deleted. */
export const LargeCardHost = observer(function LargeCardHost() {
  const request = currentRequest.get();
  return request ? <LargeCard {...request} /> : null;
});

function LargeCard({ record: { card, infoDisabled, opacity }, onDone }: CaptureRequest) {
  const view = useRef<ComponentRef<typeof View>>(null);

  useEffect(() => onDone, [onDone]);

  function onError(failure: unknown) {
    // The user has left the editor.
    if (!view.current) return;
    logError('Unable to capture screenshot', failure);
    showError(tr('error'), tr('screens.feed.saveImageError'));
  }

  // Called on layout, not on mount: an iPhone may not have created the views yet, and then the capture
  // doesn't wait for their pictures.
  const save = () => void captureView(view, pixels).then(saveImageLocally, onError).finally(onDone);

  return (
    <View aria-hidden style={styles.offScreen}>
      <View ref={view} collapsable={false} style={points} onLayout={save}>
        <PictureSize value={largePicture}>
          <Card {...{ card, infoDisabled, opacity }} {...points} />
        </PictureSize>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  offScreen: { position: 'absolute', top: 0, left: '100%', pointerEvents: 'none' },
});
