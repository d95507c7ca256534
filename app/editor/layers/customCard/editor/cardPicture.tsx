import { makeMutable } from 'react-native-reanimated';

import { largePicture } from '../../../../cards/largePictures';
import { RemoteImage } from '../../../../core/media/RemoteImage';
import { drawToFile } from '../../../../platform/drawing/drawStill';
import { DrawnLayer } from '../../../canvas/drawing/DrawnLayer';
import { noLayer } from '../../../canvas/gestures/sharedValues';
import { DraggableItemStore } from '../../../model/DraggableItemStore';
import type { DocumentContent, LayerRecord } from '../../../model/layers';

/** In pixels. The card stays sharp when the user enlarges it to the panel's width. */
const WIDTH = 1290;

const withLargePicture = (record: LayerRecord): LayerRecord =>
  record.kind === 'image' && record.source instanceof RemoteImage
    ? { ...record, source: new RemoteImage(largePicture(record.source.uri)) }
    : record;

/** Draws the card into one picture with a transparent background. */
export async function cardPicture({ paneSize, layers }: DocumentContent): Promise<RemoteImage> {
  const sharedValues = { activeTransform: makeMutable(noLayer) };
  const draw = (records: LayerRecord[]) =>
    drawToFile(
      records.map((record) => (
        <DrawnLayer key={record.id} layer={new DraggableItemStore(record)} sharedValues={sharedValues} />
      )),
      { ...paneSize, scale: WIDTH / paneSize.width },
    );
  // Offline the large pictures may be missing, but those that the user sees are there.
  const { path } = await draw(layers.map(withLargePicture)).catch(() => draw(layers));
  return new RemoteImage(path);
}
