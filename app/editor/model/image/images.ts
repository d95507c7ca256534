import type { PlayerList } from '../../../api/generated/playerFragments';
import type { Size } from '../../../core/geometry';
import { RemoteImage } from '../../../core/media/RemoteImage';
import type { Asset } from '../../../core/stores/NavigationStore';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect, fitRect, identityTransform, newFrame } from '../geometry';
import { defaultImage, DefaultPlayerFaceSize } from '../imageSources';
import type { ImageDraggable } from '../layers';

/** The picture of an image layer. */
export type LayerPicture = Pick<ImageDraggable, 'source' | 'type' | 'imageId'>;

/** `size` is in pixels. */
export type SizedPicture = LayerPicture & { size: Size };

export const pictureAt = (uri: string): LayerPicture => ({
  source: new RemoteImage(uri),
  type: 'asset',
});

export const photoPicture = ({ path, width, height }: Size & { path: string }): SizedPicture => ({
  ...pictureAt(path),
  size: { width, height },
});

export const assetPicture = ({ id, imagePath, width, height }: Asset): SizedPicture => ({
  ...photoPicture({ path: imagePath, width, height }),
  imageId: id,
});

export const facePicture = ({ avatar, imageWidth, imageHeight }: PlayerList): SizedPicture => ({
  source: avatar ? new RemoteImage(avatar) : defaultImage(),
  type: 'player',
  size: { width: imageWidth || DefaultPlayerFaceSize, height: imageHeight || DefaultPlayerFaceSize },
});

/** The frame has the picture's full size. The transform shrinks it to fit, but never enlarges it. */
export function makeImage(
  document: ContentCreatorStore,
  { size, ...picture }: SizedPicture,
  pixelRatio: number,
): Layer<'image'> {
  const [width, height] = [size.width / pixelRatio, size.height / pixelRatio];
  const scale = fitRect(height, width, document.imageInitialSize).width / width;
  const frame = centerRect(document.paneSize, { width, height });
  return document.add({ kind: 'image', ...picture, frame, trans: { ...identityTransform(), scale } });
}

/** If `size` is given, the frame takes its proportions and keeps its centre. */
export function replaceImage(
  layer: Layer<'image'>,
  { size, ...picture }: LayerPicture & { size?: Size },
): void {
  const { frame } = layer.record;
  const fit = size && fitRect(size.height, size.width, Math.max(frame.width, frame.height));
  layer.update({ imageId: undefined, ...picture, frame: fit ? newFrame(frame, fit) : frame });
}

/**
 * Shows the layer as loading during the work. Drops the result or the error if the layer was deleted or got
 * another picture meanwhile, or if the document was closed.
 */
export async function resultFor<Result>(
  document: ContentCreatorStore,
  layer: Layer<'image'>,
  work: Promise<Result>,
): Promise<Result | undefined> {
  const { source } = layer.record;
  const isCurrent = () => !document.isClosed && document.has(layer) && layer.record.source === source;
  try {
    const result = await layer.whileLoading(work);
    return isCurrent() ? result : undefined;
  } catch (failure) {
    if (isCurrent()) throw failure;
    return undefined;
  }
}

export function flip(layer: Layer<'image'>): void {
  const { trans } = layer.record;
  layer.update({ trans: { ...trans, scaleX: -trans.scaleX } });
}
