import { MAX_SIDE, MIN_PERSON_SHARE, opacityOf, type Photo } from '../../app/platform/cutOut/cutOut.ts';
import { ApiError } from '../base/ApiError.ts';
import { readPhoto, sharpOf } from './photo.ts';
import { personFinder, thingFinder } from './segmentation.ts';

const kinds = {
  person: {
    finder: personFinder,
    leastPiece: MIN_PERSON_SHARE,
    missing: new ApiError('no-person', 'No person was found in the picture.'),
  },
  thing: {
    finder: thingFinder,
    // A ball at a foot belongs to it.
    leastPiece: 0.035,
    missing: new ApiError('nothing-found', 'Nothing in the picture stands out.'),
  },
};

/** The person, or what stands out, on clear ground: a PNG of the photo's shape. */
export async function cutOut(file: Uint8Array, wanted: keyof typeof kinds): Promise<Buffer> {
  const { finder, leastPiece, missing } = kinds[wanted];
  const [find, photo] = await Promise.all([finder(), readPhoto(file, MAX_SIDE)]);
  const { width, height } = photo;
  const read: Photo['read'] = (part, ...size) => {
    const piece = sharpOf(photo).extract(part);
    return piece
      .resize(...size, { fit: 'fill' })
      .raw()
      .toBuffer();
  };
  const opacity = await opacityOf({ width, height, read }, find, leastPiece);
  if (!opacity) throw missing;
  const channel = { raw: { width, height, channels: 1 } } as const;
  return sharpOf(photo).joinChannel(Buffer.from(opacity), channel).png().toBuffer();
}
