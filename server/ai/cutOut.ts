import { MAX_SIDE, MIN_PERSON_SHARE, opacityOf, type Photo } from '../../app/platform/cutOut/cutOut.ts';
import { ApiError } from '../base/ApiError.ts';
import { readPhoto, sharpOf } from './photo.ts';
import { loadPersonModel, loadObjectModel } from './segmentation.ts';

const kinds = {
  person: {
    loadModel: loadPersonModel,
    minPieceShare: MIN_PERSON_SHARE,
    missing: new ApiError('no-person', 'No person was found in the picture.'),
  },
  object: {
    loadModel: loadObjectModel,
    // Keeps small separate parts, such as a ball at a player's foot.
    minPieceShare: 0.035,
    missing: new ApiError('nothing-found', 'Nothing in the picture stands out.'),
  },
};

/**
 * Removes the background around the person or the main object. Returns a transparent PNG of the photo's size.
 */
export async function cutOut(file: Uint8Array, kind: keyof typeof kinds): Promise<Buffer> {
  const { loadModel, minPieceShare, missing } = kinds[kind];
  const [find, photo] = await Promise.all([loadModel(), readPhoto(file, MAX_SIDE)]);
  const { width, height } = photo;
  const read: Photo['read'] = (part, ...size) => {
    const piece = sharpOf(photo).extract(part);
    return piece
      .resize(...size, { fit: 'fill' })
      .raw()
      .toBuffer();
  };
  const opacity = await opacityOf({ width, height, read }, find, minPieceShare);
  if (!opacity) throw missing;
  const channel = { raw: { width, height, channels: 1 } } as const;
  return sharpOf(photo).joinChannel(Buffer.from(opacity), channel).png().toBuffer();
}
