import type { Size } from '../core/geometry';
import type { CardPlayer } from './cardRecords';

/** A "basic" face is a square portrait, a "dynamic" one a larger cut-out of any other shape. */
export type FaceStyle = 'basic' | 'dynamic';

export type FaceSize = Pick<CardPlayer, 'imageWidth' | 'imageHeight'>;

export interface FacePlacement extends Size {
  position: 'absolute';
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

type PlacementName = `${FaceStyle}${'Regular' | 'Short'}${'23' | '24'}${'' | 'RTL'}`;

/** A record without sizes counts as square. */
export const isSquareFace = ({ imageWidth, imageHeight }: FaceSize): boolean =>
  (imageWidth ?? 0) === (imageHeight ?? 0);

export function getPlayerImageStyleName(
  basic: boolean,
  short: boolean,
  older: boolean,
  rtl = false,
): PlacementName {
  return `${basic ? 'basic' : 'dynamic'}${short ? 'Short' : 'Regular'}${older ? '23' : '24'}${rtl ? 'RTL' : ''}`;
}

function place(anchor: 'left' | 'right', offset: number, top: number, size: Size): FacePlacement {
  return { position: 'absolute', [anchor]: offset, top, ...size };
}

/** The possible positions of the face on the cards of seasons 19 to 24. */
export function makeCardImageStyles(
  width: number,
  height: number,
): Record<PlacementName, FacePlacement> & { playerPlaceholder: Size } {
  const card = { width, height };
  const dynamic23 = { width: 0.75 * width, height: 0.75 * width * 1.169 };
  const basic23 = { width: 0.55 * width, height: 0.55 * width };
  const basic24 = { width: 0.7 * width, height: 0.7 * width };

  const dynamicRegular23 = place('right', 0.15 * dynamic23.height, 0.2 * dynamic23.height, dynamic23);
  const dynamicShort23 = place('right', (width - dynamic23.width) / 2, 0.25 * dynamic23.height, dynamic23);
  const basicRegular23 = place('right', 0.22 * basic23.width, 0.31 * basic23.width, basic23);
  const basicShort23 = place('right', 0.21 * basic23.width, 0.52 * basic23.width, basic23);
  const wholeCard = place('right', 0, 0, card);
  const basic24Right = place('right', 0.15 * basic24.width, 0.265 * basic24.width, basic24);
  const basic24Left = place('left', 0.15 * basic24.width, 0.265 * basic24.width, basic24);

  return {
    playerPlaceholder: basic23,
    dynamicRegular23,
    dynamicRegular23RTL: dynamicRegular23,
    dynamicShort23,
    dynamicShort23RTL: dynamicShort23,
    basicRegular23,
    basicRegular23RTL: basicRegular23,
    basicShort23,
    basicShort23RTL: basicShort23,
    dynamicRegular24: wholeCard,
    dynamicRegular24RTL: wholeCard,
    dynamicShort24: place('right', 0, 0.07 * height, card),
    dynamicShort24RTL: place('left', 0, 0.07 * height, card),
    basicRegular24: basic24Right,
    basicRegular24RTL: basic24Left,
    basicShort24: basic24Right,
    basicShort24RTL: basic24Left,
  };
}

/** The position of the face on both cards of season 25. */
export function facePlacement25(card: Size, face: FaceSize): FacePlacement {
  const side = 0.65 * card.width;
  return isSquareFace(face)
    ? place('left', 0.25 * card.width, 0.165 * card.height, { width: side, height: side })
    : place('left', 0, 0, card);
}
