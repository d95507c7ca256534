import { useState } from 'react';

import type { Size } from '../../core/geometry';
import type { RegularCardProps } from '../cardInputs';
import { getPlayerImageStyleName, isSquareFace, makeCardImageStyles, type FaceSize } from '../facePlacement';
import { Face, type FaceProps } from './Face';
import { withSquareFlag } from './Touchable';

interface Props extends FaceProps, Pick<RegularCardProps, 'onSetImageSize' | 'renderImage'> {
  storedSize: FaceSize;
  cardWidth: number;
  cardHeight: number;
  shortCard?: boolean;
  /** Uses the placements of season 24 instead of those of 19 to 23. */
  eafcImage?: boolean;
}

/** The face of seasons 19 to 24. Without stored sizes, the loaded picture determines its shape. */
export function PlayerAvatar(props: Props) {
  // The key resets the state for a new picture, or it would keep the last player's shape.
  return <ShapedFace key={`${props.avatar} ${props.shortCard}`} {...props} />;
}

function ShapedFace(props: Props) {
  const {
    storedSize,
    cardWidth,
    cardHeight,
    shortCard = false,
    eafcImage,
    onSetImageSize,
    renderImage,
  } = props;
  const [detectedSquare, setDetectedSquare] = useState<boolean>();
  const isSquare = detectedSquare ?? isSquareFace(storedSize);
  const placements = makeCardImageStyles(cardWidth, cardHeight);
  const placementFor = (square: boolean) =>
    placements[getPlayerImageStyleName(square, shortCard, !eafcImage)];
  if (renderImage) return renderImage(placementFor(isSquareFace(storedSize)));

  function detectShape({ width, height }: Size) {
    const loadedSquare = width === height;
    if (loadedSquare === isSquare) return;
    setDetectedSquare(loadedSquare);
    onSetImageSize?.(loadedSquare);
  }

  return (
    <Face
      {...props}
      placement={props.avatar ? placementFor(isSquare) : placements.basicRegular23}
      onPress={withSquareFlag(props.onPress, isSquare)}
      onLoad={storedSize.imageWidth && storedSize.imageHeight ? undefined : detectShape}
    />
  );
}
