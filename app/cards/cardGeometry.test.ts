import { expect, test } from 'vitest';

import { calculateViewSize } from '../core/geometry';
import { barStops, cardImageOverlayColors } from './cardColors';
import { getCardAspectRation, getCardContext, getCardImageSize, getDefaultCardSize } from './cardGeometry';
import { getPlayerImageStyleName, makeCardImageStyles } from './facePlacement';
import { chooseLayout } from './seasonLayouts';
import { scaleSheet } from './sheets';

const rounded = (record: object) => Object.values(record).map((value: number) => Number(value.toFixed(2)));

test.each([
  ['25', 'EAFC', { layout: '25', shortPadding: 0.12 }],
  ['23', 'EAFC', { layout: '25', shortPadding: 0.12 }],
  ['KOVIRA24', 'EAFC', { layout: '24' }],
  ['99', 'EAFC', { layout: '25', shortPadding: 0.12 }],
  ['25', 'FUT', { layout: '18' }],
  ['9', 'FUT', { layout: '18' }],
  ['2021', undefined, { layout: '19-23' }],
  ['17', 'FUT', { layout: '17', regularPadding: 0.1, shortPadding: 0.09 }],
  ['10', null, { layout: '10' }],
])('season %s of generation %s is drawn as %j', (season, generation, choice) => {
  const playerVersion = { image: 'gold', season, generation };
  const { layout, regularPadding, shortPadding } = chooseLayout({ season, playerVersion });
  expect({ layout, regularPadding, shortPadding }).toEqual(choice);
});

test('a size is limited by the side that fills the box first', () => {
  expect(calculateViewSize(300, 500, 0.5)).toEqual({ width: 250, height: 500 });
  expect(calculateViewSize(300, 500, 1)).toEqual({ width: 300, height: 300 });
});

test('ratios and face sizes go by the last two characters of the season', () => {
  expect(getCardAspectRation('KOVIRA25', true)).toBe(0.7206703910614525);
  expect(getCardAspectRation('2024')).toBe(0.7155555555555555);
  expect(getCardAspectRation('21', true)).toBe(0.8492569002123143);
  expect(getCardImageSize('2017', 200)).toEqual({ width: 120, height: 120 });
  expect(getCardImageSize('21', 300)).toEqual({ width: 300, height: 300 });
});

test.each([
  ['25', 'EAFC', 'dynamic', false, [516, 716, 516, 715.69]],
  ['25', 'EAFC', 'basic', false, [516, 716, 335.4, 335.4]],
  ['24', 'EAFC', 'basic', false, [644, 900, 450.8, 450.8]],
  ['23', 'EAFC', 'dynamic', false, [644, 900, 644, 900]],
  ['23', 'FUT', 'dynamic', false, [644, 900, 483, 564.63]],
  ['19', 'FUT', 'dynamic', true, [644, 758.31, 483, 564.63]],
  ['18', 'FUT', 'basic', true, [200, 267.47, 120, 120]],
  ['12', 'FUT', 'basic', false, [200, 271.04, 100, 100]],
] as const)('standard size of %s %s, %s face, short: %s', (season, generation, face, short, sizes) => {
  expect(rounded(getDefaultCardSize({ season, generation }, face, false, short))).toEqual(sizes);
});

test('a card is fitted into a box that is too wide for it', () => {
  expect(rounded(getCardContext(400, 400, { season: '25' }, 'basic'))).toEqual([288.27, 400, 187.37, 187.37]);
});

test('right to left, the face changes its anchor in season 24 only', () => {
  const styles = makeCardImageStyles(200, 300);
  expect(styles[getPlayerImageStyleName(true, false, false, true)]).toMatchObject({ left: 21 });
  expect(styles[getPlayerImageStyleName(true, false, false, false)]).toMatchObject({ right: 21 });
  expect(styles[getPlayerImageStyleName(false, true, true, true)]).toMatchObject({ right: 25 });
});

test('a share is multiplied by the side that it names, and other values stay', () => {
  const sheet = { bar: { left: '0.25H', width: '0.5W', marginTop: '-0.1H', height: 1, fontFamily: 'H' } };
  expect(scaleSheet(sheet, 100, 400)).toEqual({
    bar: { left: 100, width: 50, marginTop: -40, height: 1, fontFamily: 'H' },
  });
});

test('a bar colour loses its own alpha before it gets new ones', () => {
  expect(barStops('#12AB34FF', ['00', 'F0'])).toEqual(['#12AB3400', '#12AB34F0']);
  expect(barStops('red', ['00', 'F0'])).toEqual([]);
  expect(cardImageOverlayColors({ barColor: '#12AB34', generation: 'EAFC' })).toHaveLength(11);
  expect(cardImageOverlayColors({ barColor: '#12AB34', generation: 'FUT' })).toHaveLength(8);
  expect(cardImageOverlayColors({})).toEqual([]);
});
