import { ColorMatrix, Image, LinearGradient, Mask, Rect, vec } from '@shopify/react-native-skia';

import { cardImageOverlayColors, legendFilterMatrix } from '../../../cards/cardColors';
import type { CardPlayer } from '../../../cards/cardRecords';
import { drawToFile } from '../../../platform/drawing/drawStill';
import { loadImage, useLoadedImage } from '../../../platform/drawing/loadImage';
import { faceMask } from '../../model/pictures';
import { FittedPicture, type PictureTransform } from '../FittedPicture';
import { type Placement, transformOf } from '../placement';
import { personIn, placeOnCard } from './cutOutPerson';
import { faceFileSize, needsDynamicImageEditor } from './faceRules';

export interface FaceLook {
  player: CardPlayer;
  path: string;
  sepia: boolean;
}

const sepiaMatrix = [...legendFilterMatrix];

export function FaceScene({ player, path, sepia, transform }: FaceLook & { transform: PictureTransform }) {
  const frame = faceFileSize(player);
  const masked = needsDynamicImageEditor(player);
  const mask = useLoadedImage(masked ? faceMask(player.playerVersion.generation) : undefined);
  const photo = (
    <FittedPicture path={path} frame={frame} transform={transform}>
      {sepia && <ColorMatrix matrix={sepiaMatrix} />}
    </FittedPicture>
  );
  if (!masked) return photo;

  const shade = cardImageOverlayColors(player.playerVersion);
  return (
    <Mask mask={<Image image={mask} x={0} y={0} {...frame} fit="contain" />}>
      {photo}
      {shade.length > 0 && (
        <Rect x={0} y={0} {...frame}>
          <LinearGradient start={vec(0, 0)} end={vec(0, frame.height)} colors={shade} />
        </Rect>
      )}
    </Mask>
  );
}

/** Writes a cut-out to a new file of the same size, with the person where such a card shows its player. */
export async function drawOnPlace(path: string, generation: string | undefined): Promise<string> {
  const [person, image] = await Promise.all([personIn(path), loadImage(path)]);
  if (!person) return path;
  const frame = { width: image.width(), height: image.height() };
  const transform = transformOf(placeOnCard(person, frame, generation), frame);
  return (await drawToFile(<FittedPicture {...{ path, frame, transform }} />, frame)).path;
}

export function drawFace(look: FaceLook, placement: Placement) {
  const frame = faceFileSize(look.player);
  return drawToFile(<FaceScene {...look} transform={transformOf(placement, frame)} />, frame);
}
