import { getHDMultiplier } from '../../../cards/captureScale';
import { getDefaultCardSize } from '../../../cards/cardGeometry';
import type { CardPlayer } from '../../../cards/cardRecords';
import { type FaceSize, isSquareFace } from '../../../cards/facePlacement';
import type { Size } from '../../../core/geometry';
import { CardGeneration } from '../../../game/enums';
import { factsOf } from '../../../game/tables';
import { isTallFace } from '../../model/pictures';

/** Height divided by width, as in the tall faces. */
const PORTRAIT_RATIO = 1.4;

type FacedPlayer = FaceSize & Pick<CardPlayer, 'season'>;

export const canHaveDynamicImage = ({ season }: FacedPlayer): boolean => !factsOf(season).classic;

/** Whether the face is cut to the card's outline and shaded towards its bottom. */
export const needsDynamicImageEditor = (player: FacedPlayer): boolean =>
  !isSquareFace(player) && canHaveDynamicImage(player);

/** The size to switch to: a square for a tall face, a tall one for a square. */
export function dynamicImageSize(player: FacedPlayer): Size {
  if (!isSquareFace(player)) return { width: 512, height: 512 };
  const { generation } = factsOf(player.season);
  return generation === CardGeneration.EAFC ? { width: 644, height: 900 } : { width: 485, height: 567 };
}

/** The size to which a photo is cropped for a face. In a square, a selfie would lose its shoulders. */
export const photoShape = (face: Size): Size =>
  isTallFace(face) ? face : { ...face, height: Math.round(PORTRAIT_RATIO * face.width) };

/** The size of a face's file in pixels. */
export function faceFileSize(player: CardPlayer): Size {
  const face = getDefaultCardSize(player.playerVersion, isSquareFace(player) ? 'basic' : 'dynamic');
  return { width: face.imageWidth * getHDMultiplier(), height: face.imageHeight * getHDMultiplier() };
}
