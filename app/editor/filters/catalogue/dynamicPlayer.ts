import type { PlayerVersionDetails } from '../../../api/generated/playerFragments';
import { CardGeneration } from '../../../game/enums';
import { isIconVersion } from '../../../game/players/playerFacts';
import { sixDigits } from '../../model/colors';
import { faceMask } from '../../pictures';
import { fixed, grayscale } from './colorMatrices';
import type { PictureFilter } from './PictureFilter';
import { coat, colors, downwards, masked } from './steps';

export type CardDesign = Pick<PlayerVersionDetails, 'name' | 'barColor' | 'generation'>;

/** Puts the strongest stop on the chest, where the masks fade. */
const GLOW_HEIGHT = 0.75;

const wholeCardGlow = {
  positions: [0, 0.25, 0.55, 0.62, 0.83, 0.84, 1],
  alphas: ['00', '00', '09', '20', 'F0', '00', '00'],
};
const upperCardGlow = { positions: [0, 0.25, 0.5, 0.75, 1], alphas: ['00', '00', '10', 'F0', '00'] };

/** Fades a player's picture as his card does, under a glow in the colour of its bar. */
export function dynamicPlayerFilter(design?: CardDesign | null): PictureFilter {
  const defaultValue = sixDigits(design?.barColor || '#000000');
  const { positions, alphas } = design?.generation === CardGeneration.EAFC ? wholeCardGlow : upperCardGlow;
  return {
    name: 'Dynamic Player',
    color: { defaultValue },
    steps: ({ color = defaultValue }) => [
      ...(design && isIconVersion(design.name) ? [colors(grayscale(1), fixed.warm)] : []),
      // Hard light from above is the same as the picture overlaid on the glow.
      coat(
        'hardLight',
        downwards(
          alphas.map((alpha) => sixDigits(color) + alpha),
          positions,
          GLOW_HEIGHT,
        ),
      ),
      masked(faceMask(design?.generation)),
    ],
  };
}
