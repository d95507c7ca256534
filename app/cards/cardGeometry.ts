import { calculateViewSize, type Size } from '../core/geometry';
import { CardGeneration } from '../game/enums';
import type { CardVersion } from './cardRecords';
import { getPlayerImageStyleName, makeCardImageStyles, type FaceStyle } from './facePlacement';
import { layoutOf } from './seasonLayouts';

export interface CardContext {
  cardWidth: number;
  cardHeight: number;
  imageWidth: number;
  imageHeight: number;
}

type VersionSeason = Pick<CardVersion, 'season' | 'generation'>;

export const DEFAULT_CARD_SIZE: Size = { width: 214.665, height: 300 };

/** Width over height of a season's card art. */
export const getCardAspectRation = (season: string, short = false): number =>
  layoutOf(season)[short ? 'shortRatio' : 'regularRatio'];

export function getCardImageSize(season: string, cardWidth: number, faceStyle: FaceStyle = 'basic'): Size {
  const { face = 1, tallFace } = layoutOf(season);
  if (tallFace && faceStyle === 'dynamic') return { width: cardWidth, height: cardWidth * tallFace };
  return { width: cardWidth * face, height: cardWidth * face };
}

/** The largest card that fits into a box, and the size of its face. */
export function getCardContext(
  boxWidth: number,
  boxHeight: number,
  version: VersionSeason,
  faceStyle: FaceStyle,
  rtl = false,
  short = false,
): CardContext {
  const card = calculateViewSize(boxWidth, boxHeight, getCardAspectRation(version.season, short));
  const older = version.generation !== CardGeneration.EAFC;
  const placement = getPlayerImageStyleName(faceStyle === 'basic', false, older, rtl);
  const face = layoutOf(version.season).face
    ? getCardImageSize(version.season, card.width, faceStyle)
    : makeCardImageStyles(card.width, card.height)[placement];
  return { cardWidth: card.width, cardHeight: card.height, imageWidth: face.width, imageHeight: face.height };
}

/** The size at which the editors render faces and card pictures. */
export function getDefaultCardSize(
  version: VersionSeason,
  faceStyle: FaceStyle,
  rtl = false,
  short = false,
): CardContext {
  const { width } = layoutOf(version.season);
  const height = width / getCardAspectRation(version.season, short);
  return getCardContext(width, height, version, faceStyle, rtl, short);
}
