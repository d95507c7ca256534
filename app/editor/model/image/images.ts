import type { PlayerList } from '../../../api/generated/playerFragments';
import type { Size } from '../../../core/geometry';
import { RemoteImage } from '../../../core/media/images';
import type { Asset } from '../../../core/stores/NavigationStore';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { centerRect, fitRect, identityTransform, newFrame } from '../geometry';
import { defaultImage, DefaultPlayerFaceSize } from '../imageSources';
import type { ImageDraggable } from '../layers';

/** What an image layer shows. */
export type LayerPicture = Pick<ImageDraggable, 'source' | 'type' | 'imageId'>;

/** With its size in pixels. */
export type SizedPicture = LayerPicture & { size: Size };

export const pictureAt = (address: string): LayerPicture => ({
  source: new RemoteImage(address),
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

/** The frame has the picture's full size. The transform shrinks it to fit, and never enlarges it. */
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

/** With a size, the frame takes the new proportions about its centre. */
export function replaceImage(
  layer: Layer<'image'>,
  { size, ...picture }: LayerPicture & { size?: Size },
): void {
  const { frame } = layer.record;
  const fit = size && fitRect(size.height, size.width, Math.max(frame.width, frame.height));
  layer.update({ imageId: undefined, ...picture, frame: fit ? newFrame(frame, fit) : frame });
}

/**
 * Shows the layer as loading until the work has ended. Its result or its failure is dropped when the layer has been
 * deleted or given another picture meanwhile, or its document was left.
 */
export async function resultFor<Result>(
  document: ContentCreatorStore,
  layer: Layer<'image'>,
  work: Promise<Result>,
): Promise<Result | undefined> {
  const { source } = layer.record;
  const wanted = () => !document.left && document.has(layer) && layer.record.source === source;
  try {
    const result = await layer.whileLoading(work);
    return wanted() ? result : undefined;
  } catch (failure) {
    if (wanted()) throw failure;
    return undefined;
  }
}

export function flip(layer: Layer<'image'>): void {
  const { trans } = layer.record;
  layer.update({ trans: { ...trans, scaleX: -trans.scaleX } });
}
