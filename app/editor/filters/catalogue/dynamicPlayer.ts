import type { PlayerVersionDetails } from '../../../api/generated/playerFragments';
import { CardGeneration } from '../../../game/enums';
import { isIconVersion } from '../../../game/players/playerFacts';
import type { Size } from '../../../core/geometry';
import { sixDigits } from '../../model/colors';
import type { Rect } from '../../model/geometry';
import { faceMask } from '../../pictures';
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

/** Between a square, which a crop may miss by a pixel, and the lowest of the large faces. */
const TALL = 1.1;

/** What a portrait shows of the card, in shares of it: all that the masks leave open, and where they fade below it. */
const portrait = { left: 0.2, right: 0.84, top: 0.12, bottom: 0.64 };

/** The card behind the picture. A tall picture covers it; any other is a portrait, and keeps neck and shoulders. */
function cardBehind({ width, height }: Size): Rect {
  if (height / width > TALL) return { x: 0, y: 0, width, height };
  const { left, right, top, bottom } = portrait;
  const card = { width: width / (right - left), height: height / (bottom - top) };
  return { x: -left * card.width, y: -top * card.height, ...card };
}

const onCard =
  (step: Step): Step =>
  (under, stage) =>
    step(under, { ...stage, ...cardBehind(stage) });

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
      onCard(
        coat(
          'hardLight',
          downwards(
            alphas.map((alpha) => sixDigits(color) + alpha),
            positions,
            GLOW_HEIGHT,
          ),
        ),
      ),
      onCard(masked(faceMask(design?.generation))),
    ],
  };
}
