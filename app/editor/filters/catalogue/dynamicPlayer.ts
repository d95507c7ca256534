import type { PlayerVersionDetails } from '../../../api/generated/playerFragments';
import { CardGeneration } from '../../../game/enums';
import { isIconVersion } from '../../../game/players/playerFacts';
import { sixDigits } from '../../model/colors';
import { faceMask, isTallFace } from '../../model/pictures';
import { fixed, grayscale } from './colorMatrices';
import type { PictureFilter } from './PictureFilter';
import { coat, colors, downwards, masked, type Step } from './steps';

export type CardDesign = Pick<PlayerVersionDetails, 'name' | 'barColor' | 'generation'>;

/** Puts the strongest stop on the chest, where the masks fade. */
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

const fadeAtFoot = coat('dstIn', downwards(['#000000', '#000000', '#00000000'], [0, 0.86, 1]));

/** Fades a player's picture as his card does, under a glow in the colour of its bar. */
export function dynamicPlayerFilter(design?: CardDesign | null): PictureFilter {
  const defaultValue = sixDigits(design?.barColor || '#000000');
  const { positions, alphas } = design?.generation === CardGeneration.EAFC ? wholeCardGlow : upperCardGlow;
  return {
    name: 'Dynamic Player',
    color: { defaultValue },
    steps({ color = defaultValue }) {
      // Hard light from above is the same as the picture overlaid on the glow.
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
        byShape(masked(faceMask(design?.generation)), fadeAtFoot),
      ];
    },
  };
}
