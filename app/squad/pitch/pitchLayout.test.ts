import { expect, test } from 'vitest';

import { connectionsByName, formationByName, formationCards, makeDefaultPlayer } from '../../game/tables';
import { makePlayer } from '../model/squadCard';
import { chemistryPlaces } from './chemistryPlaces';
import { calcCardSize, dropTarget, fittingCardSize, getLinks, layOutPitch } from './pitchLayout';

const layout = layOutPitch(
  formationByName('433'),
  { width: 440, height: 600 },
  { cardWidth: 100, cardHeight: 120 },
);

test('the formation is stretched to the edges, and the bench shares the width', () => {
  const { placements, benchHeight } = layout;
  expect(calcCardSize(440).cardHeight).toBeCloseTo(120);
  expect([placements[6]!.left, placements[9]!.left]).toEqual([0, 340]);
  expect(placements[10]).toEqual({ left: 170, top: 465 });
  expect(placements.slice(11)).toEqual([5, 115, 225, 335].map((left) => ({ left, top: 475 })));
  expect(benchHeight).toBe(130);
});

test.each([360, 430, 760])(
  'on a pitch %i high every slot of every formation lies inside and can be hit',
  (height) => {
    const size = { width: 360, height };
    for (const formation of formationCards) {
      const pitch = layOutPitch(formation, size, fittingCardSize(size));
      pitch.placements.forEach((place, slot) => {
        expect(Math.min(place.left, place.top)).toBeGreaterThanOrEqual(0);
        expect(place.left + pitch.cardWidth).toBeLessThanOrEqual(360.001);
        expect(place.top + pitch.cardHeight).toBeLessThanOrEqual(height);
        expect(dropTarget(pitch, place, slot <= 10), formation.name).toBe(slot);
      });
    }
  },
);

test.each([
  ['half a card off still lands', 220, 525, true, 10],
  ['a point more does not', 221, 465, true, -1],
  ['a hidden bench takes nothing', 5, 475, true, -1],
  ['an open bench covers the goalkeeper', 160, 465, false, 12],
])('%s', (_, left, top, benchHidden, slot) => {
  expect(dropTarget(layout, { left, top }, benchHidden)).toBe(slot);
});

test('a link joins the feet of its slots, red while one of them is empty', () => {
  const cards = [7, 10].map((slot) => makePlayer(makeDefaultPlayer('Teammate'), slot));
  const toKeeper = getLinks(layout, connectionsByName('433'), cards).filter(
    ({ x2, y2 }) => x2 === 220 && y2 === 585,
  );
  expect(toKeeper.map(({ color }) => color)).toEqual(['#1EDF23', '#de0909']);
});

test.each([
  ['club', 3, 1, 'xx_ x!_ ...'],
  ['league', 0, 2, '!!. .._ ...'],
  ['nation', 9, 1, 'xx_ xxx xxx'],
] as const)('a %s row with %i who count and %i out of position', (type, correct, wrong, expected) => {
  const signs = { enabled: 'x', wrong: '!', disabled: '.', empty: '_' };
  const groups = chemistryPlaces({ type, correct, wrong }).map((places) =>
    places.map((kind) => signs[kind]).join(''),
  );
  expect(groups.join(' ')).toBe(expected);
});
