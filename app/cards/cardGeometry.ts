import { calculateViewSize, type Size } from '../core/geometry';
import { CardGeneration } from '../game/enums';
import { seasonKey } from '../game/tables';
import type { CardVersion } from './cardRecords';
import { getPlayerImageStyleName, makeCardImageStyles, type FaceStyle } from './facePlacement';

export interface CardContext {
  cardWidth: number;
  cardHeight: number;
  imageWidth: number;
  imageHeight: number;
}

type VersionSeason = Pick<CardVersion, 'season' | 'generation'>;

export const DEFAULT_CARD_SIZE: Size = { width: 214.665, height: 300 };

// prettier-ignore
const artRatios: Record<string, { regular: number; short: number }> = {
  '10': { regular: 95 / 144,  short: 95 / 144 },
  '11': { regular: 183 / 248, short: 64 / 91 },
  '12': { regular: 183 / 248, short: 114 / 163 },
  '13': { regular: 183 / 248, short: 67 / 91 },
  '14': { regular: 190 / 289, short: 111 / 140 },
  '15': { regular: 27 / 40,   short: 80 / 97 },
  '16': { regular: 190 / 287, short: 139 / 177 },
  '17': { regular: 190 / 287, short: 28 / 37 },
  '18': { regular: 2 / 3,     short: 83 / 111 },
  '25': { regular: 516 / 716, short: 516 / 716 },
};
const otherArtRatios = { regular: 644 / 900, short: 400 / 471 };

/** Width over height of a season's card art. */
export function getCardAspectRation(season: string, short = false): number {
  return (artRatios[seasonKey(season)] ?? otherArtRatios)[short ? 'short' : 'regular'];
}

// prettier-ignore
const faceShares: Record<string, number> = {
  '10': 0.6, '11': 0.6, '12': 0.5, '13': 0.6, '14': 0.5, '15': 0.6, '16': 0.6, '17': 0.6, '18': 0.6, '25': 0.65,
};

export function getCardImageSize(season: string, cardWidth: number, faceStyle: FaceStyle = 'basic'): Size {
  const key = seasonKey(season);
  if (key === '25' && faceStyle === 'dynamic') return { width: cardWidth, height: cardWidth * 1.387 };
  const side = cardWidth * (faceShares[key] ?? 1);
  return { width: side, height: side };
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
  const key = seasonKey(version.season);
  const card = calculateViewSize(boxWidth, boxHeight, getCardAspectRation(key, short));
  const older = version.generation === CardGeneration.FUT;
  const placement = getPlayerImageStyleName(faceStyle === 'basic', false, older, rtl);
  const face =
    key > '18' && key < '25'
      ? makeCardImageStyles(card.width, card.height)[placement]
      : getCardImageSize(key, card.width, faceStyle);
  return { cardWidth: card.width, cardHeight: card.height, imageWidth: face.width, imageHeight: face.height };
}

/** The size at which the editors render faces and card pictures. */
export function getDefaultCardSize(
  version: VersionSeason,
  faceStyle: FaceStyle,
  rtl = false,
  short = false,
): CardContext {
  const key = seasonKey(version.season);
  const width = key < '19' ? 200 : key === '25' ? 516 : 644;
  return getCardContext(width, width / getCardAspectRation(key, short), version, faceStyle, rtl, short);
}
