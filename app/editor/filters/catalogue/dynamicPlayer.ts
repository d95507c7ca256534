import type { PlayerVersionDetails } from '../../../api/generated/playerFragments';
import { CardGeneration } from '../../../game/enums';
import { isIconVersion } from '../../../game/players/playerFacts';
import { sixDigits } from '../../model/colors';
import { faceMask, isTallFace } from '../../model/pictures';
import { fixed, grayscale } from './colorMatrices';
import type { PictureFilter } from './PictureFilter';
import { coat, colors, downwards, masked, type Step } from './steps';

export type CardDesign = Pick<PlayerVersionDetails, 'name' | 'barColor' | 'generation'>;

/** The glow's share of the height. Its strongest stop is then on the chest, where the masks fade out. */
const GLOW_HEIGHT = 0.75;

const wholeCardGlow = {
  positions: [0, 0.25, 0.55, 0.62, 0.83, 0.84, 1],
  alphas: ['00', '00', '09', '20', 'F0', '00', '00'],
};
const upperCardGlow = { positions: [0, 0.25, 0.5, 0.75, 1], alphas: ['00', '00', '10', 'F0', '00'] };

const byShape =
  (onTall: Step, onPortrait: Step): Step =>
  (under, stage) =>
    (isTallFace(stage) ? onTall : onPortrait)(under, stage);

const fadeAtBottom = coat('dstIn', downwards(['#000000', '#000000', '#00000000'], [0, 0.86, 1]));

/** Fades out a player's picture as the player's card does, under a glow in the colour of the card's bar. */
export function dynamicPlayerFilter(design?: CardDesign | null): PictureFilter {
  const defaultValue = sixDigits(design?.barColor || '#000000');
  const { positions, alphas } = design?.generation === CardGeneration.EAFC ? wholeCardGlow : upperCardGlow;
  return {
    name: 'Dynamic Player',
    color: { defaultValue },
    steps({ color = defaultValue }) {
      // Blending the glow as hard light is the same as blending the picture onto the glow as overlay.
      const glow = (strengths: string[], places: number[], share?: number) =>
        coat(
          'hardLight',
          downwards(
            strengths.map((alpha) => sixDigits(color) + alpha),
            places,
            share,
          ),
        );
      return [
        ...(design && isIconVersion(design.name) ? [colors(grayscale(1), fixed.warm)] : []),
        byShape(glow(alphas, positions, GLOW_HEIGHT), glow(['00', '00', '80'], [0, 0.7, 1])),
        byShape(masked(faceMask(design?.generation)), fadeAtBottom),
      ];
    },
  };
}
