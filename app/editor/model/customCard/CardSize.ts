import { windowSize } from '../../../platform/device/windowSize';
import { CardAspectRatio } from '../geometry';

const ofRatio = (aspectRatio: number) => ({
  aspectRatio,
  width: windowSize.width,
  height: windowSize.width / aspectRatio,
});

/** The two forms of a card, as wide as the window. */
export const CardSize = { Regular: ofRatio(CardAspectRatio), Tiny: ofRatio(0.849) } as const;
