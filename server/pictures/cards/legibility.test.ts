/*
 * Checks that texts stay readable on the drawn card art. A design's art is rendered to raw pixels
 * in both forms, and the pixels in the areas of the texts are compared with the design's text
 * colours. `contrasts` gives one figure per area, `lowestContrast` reduces both forms to the worst
 * of them, and the tests demand at least 4.5, the WCAG AA level for normal text.
 */
import { describe, expect, test } from 'vitest';

import { factsOf, seasons } from '../../../app/game/seasons.ts';
import { cardDesigns, communityDesigns, lookOfImage, type DesignFields } from '../cardDesigns.ts';
import { channels, luminance } from '../drawing/colours.ts';
import { render } from '../drawing/render.ts';
import { drawCardArt } from './cardArt.ts';
import type { Bounds } from './outline.ts';

/**
 * The bounds are shares of the image from 0 to 1, not percent as in outlines.
 */
interface Places {
  /** Rating and position. */
  top: Bounds[];
  /** Name, stats and chemistry. */
  main: Bounds[];
}

/** The areas of the texts in the app's layouts. Each row starts with the first season that it applies to. */
// prettier-ignore
const textPlaces: [since: number, regular: Places, tiny: Places][] = [
  [10, { top: [[0.13, 0.07, 0.35, 0.2], [0.18, 0.2, 0.31, 0.27]], main: [[0.38, 0.08, 0.92, 0.15], [0.15, 0.68, 0.9, 0.9]] }, { top: [[0.18, 0.08, 0.76, 0.21]], main: [[0.12, 0.76, 0.88, 0.86]] }],
  [11, { top: [[0.08, 0.04, 0.38, 0.29]], main: [[0.4, 0.05, 0.94, 0.14], [0.1, 0.69, 0.9, 0.955]] }, { top: [[0.16, 0.05, 0.82, 0.24]], main: [[0.1, 0.78, 0.9, 0.9]] }],
  [14, { top: [[0.11, 0.17, 0.42, 0.26]], main: [[0.12, 0.07, 0.88, 0.13], [0.17, 0.57, 0.88, 0.91]] }, { top: [[0.16, 0.13, 0.62, 0.28]], main: [[0.14, 0.8, 0.86, 0.88]] }],
  [16, { top: [[0.15, 0.12, 0.35, 0.29]], main: [[0.15, 0.535, 0.88, 0.82], [0.25, 0.85, 0.75, 0.92]] }, { top: [[0.14, 0.2, 0.36, 0.41]], main: [[0.15, 0.73, 0.85, 0.81]] }],
  [18, { top: [[0.07, 0.15, 0.23, 0.33]], main: [[0.28, 0.5, 0.92, 0.91]] }, { top: [[0.13, 0.25, 0.29, 0.43]], main: [[0.15, 0.75, 0.85, 0.83]] }],
  [19, { top: [[0.18, 0.13, 0.36, 0.32]], main: [[0.16, 0.53, 0.84, 0.81]] }, { top: [[0.18, 0.2, 0.37, 0.43]], main: [[0.16, 0.73, 0.84, 0.81]] }],
  [24, { top: [[0.13, 0.17, 0.27, 0.45]], main: [[0.2, 0.61, 0.8, 0.7], [0.14, 0.67, 0.86, 0.81]] }, { top: [[0.14, 0.24, 0.27, 0.52]], main: [[0.2, 0.745, 0.8, 0.8]] }],
  [25, { top: [[0.15, 0.22, 0.3, 0.49]], main: [[0.2, 0.61, 0.8, 0.7], [0.14, 0.67, 0.86, 0.81]] }, { top: [[0.15, 0.23, 0.33, 0.54]], main: [[0.2, 0.63, 0.8, 0.72]] }],
];

/** The contrast reached by 95 % of the pixels behind the texts. A sparkle or a rule may have less. */
async function contrasts(design: DesignFields, form: 'regular' | 'tiny') {
  const art = drawCardArt(design.season, lookOfImage(design.image)!, form);
  const { data, info } = await render(art, 100).raw().toBuffer({ resolveWithObject: true });
  // The last row that isn't newer than the season applies, so season 23 uses the row of 19. This
  // needs rows in ascending order and a season of at least 10.
  const [, regular, tiny] = textPlaces.findLast(([since]) => since <= Number(design.season))!;
  const within = (colour: string, [left, top, right, bottom]: Bounds) => {
    // 0.05 is the flare term of the WCAG ratio. It also keeps the divisor above zero on black.
    const ink = luminance(channels(colour)) + 0.05;
    const ratios: number[] = [];
    for (let y = Math.ceil(top * info.height); y < bottom * info.height; y++) {
      for (let x = Math.ceil(left * info.width); x < right * info.width; x++) {
        const pixel = data.subarray((y * info.width + x) * 4);
        const background = luminance(pixel) + 0.05;
        // A pixel with alpha below 250 counts as 1, the lowest possible ratio, so a text area that
        // sticks out over the card's edge pulls the figure down. Taking the larger quotient makes
        // it irrelevant which of the two colours is lighter.
        ratios.push(pixel[3]! < 250 ? 1 : Math.max(ink / background, background / ink));
      }
    }
    // With 200 pixels this is index 10, so ten lower values are tolerated.
    return ratios.sort((a, b) => a - b)[Math.floor(ratios.length * 0.05)]!;
  };
  const [places, topColour, mainColour] =
    form === 'regular'
      ? [regular, design.topTextColor, design.textColor]
      : [tiny, design.tinyCardTopTextColor, design.tinyCardTextColor];
  return [
    ...places.top.map((place) => within(topColour, place)),
    ...places.main.map((place) => within(mainColour, place)),
  ];
}

async function lowestContrast(design: DesignFields): Promise<number> {
  return Math.min(...(await contrasts(design, 'regular')), ...(await contrasts(design, 'tiny')));
}

describe('texts on card art', () => {
  test.each(seasons)('every design of season %s reaches 4.5:1', async (season) => {
    const designs = [
      ...cardDesigns.filter((design) => design.season === season),
      ...(factsOf(season).generation === 'EAFC' ? communityDesigns(season) : []),
    ];
    // `expect.soft` lets the loop go on after a failure, so one run reports the ids of the failing
    // designs.
    for (const design of designs)
      expect.soft(await lowestContrast(design), design.id).toBeGreaterThanOrEqual(4.5);
  });

  test.each([
    ['24', 'default', '#ffffff'],
    ['23', 'gold_rare_1', '#4d331f'],
  ])('the colour that the app itself sets is readable on %s/%s', async (season, image, colour) => {
    const colours = {
      textColor: colour,
      topTextColor: colour,
      tinyCardTextColor: colour,
      tinyCardTopTextColor: colour,
    };
    // The first design just fills the remaining fields. What is measured comes from the overrides.
    expect(await lowestContrast({ ...cardDesigns[0]!, season, image, ...colours })).toBeGreaterThanOrEqual(
      4.5,
    );
  });
});
