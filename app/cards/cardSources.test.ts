/*
 * Checks which URL a card picture gets, how that URL turns into the one of its large picture, and
 * that style names find their icons. The first table holds finished results next to the expected
 * text, so its functions run while the tests are still being collected.
 */
import { expect, test, vi } from 'vitest';

import { chemistryStyleGroups, plainPlaystyles } from '../game/tables';
import {
  cardIcon,
  regularCardImageSource,
  remoteChemistryIcon,
  remoteLeaguesIcon,
  remoteNationsIcon,
} from './cardSources';
import { chemistryIcon } from './chemistryIcon';
import { largePicture } from './largePictures';
import { playstyleIcon } from './playstyleIcon';

// Has to stand above the first table, which calls the functions as the module loads. A `beforeAll`
// hook would set the address too late.
vi.stubEnv('EXPO_PUBLIC_PICTURES_URL', 'https://store');

// 'No #1/2' becomes 'No%20%231%2F2': a bare '#' would end the path there, and a bare '/' would add
// a folder.
test.each([
  [remoteNationsIcon(27, '17'), 'https://store/nations/17/27.png'],
  [remoteNationsIcon('27', '18'), 'https://store/nations/18/27.png'],
  [remoteNationsIcon('27', '19'), 'https://store/nations/24/hd/27.png'],
  [remoteNationsIcon('27', '2017'), 'https://store/nations/24/hd/27.png'],
  [remoteNationsIcon('file://mine.png', '17'), 'file://mine.png'],
  [remoteLeaguesIcon('13', 'KOVIRA25'), 'https://store/leagues/KOVIRA25/13.png'],
  [remoteChemistryIcon('Kovira'), 'https://store/assets/chemistry/regular/Kovira.png'],
  [cardIcon('No #1/2', '25'), 'https://store/cards/25/regular/No%20%231%2F2.png'],
  [cardIcon('gold'), 'https://store/cards/23/regular/gold.png'],
  [regularCardImageSource({ image: 'gold', season: '24' }, true), 'https://store/cards/24/small/gold.png'],
  [regularCardImageSource({ image: 'ph://art', season: '24' }, true), 'ph://art'],
])('picture %# has the right URL', ({ uri }, url) => {
  expect(uri).toBe(url);
});

// A face loses its 'thumb' folder on the way, but the 'thumb%2F' in a card's key is part of a name
// and stays.
test.each([
  ['https://store/cards/25/regular/thumb%2F.png', 'https://store/large/cards/25/regular/thumb%2F.png'],
  ['https://store/faces/basic/1/thumb/m7.png', 'https://store/large/faces/basic/1/m7.png'],
  ['https://store/large/clubs/25/9.png', 'https://store/large/clubs/25/9.png'],
  ['https://store/stickers/ball.png', 'https://store/stickers/ball.png'],
  ['https://other/faces/basic/1/m7.png', 'https://other/faces/basic/1/m7.png'],
])('the large picture of %s is %s', (url, large) => {
  expect(largePicture(url)).toBe(large);
});

test('every style and playstyle has an icon of its own; unknown ones get the basic icon', () => {
  const styles = [...chemistryStyleGroups.flatMap(({ styles }) => styles), 'Kovira'];
  const icons = [...styles.map(chemistryIcon), ...plainPlaystyles.map(playstyleIcon)];
  // A style that fell back to another one's picture would make the set smaller than this sum.
  expect(new Set(icons.map(({ imageSource }) => imageSource)).size).toBe(25 + 34);
  expect(chemistryIcon('GK Basic')).toEqual(chemistryIcon('gkbasic'));
  for (const icon of [chemistryIcon('Hunter'), chemistryIcon(''), playstyleIcon('Rapid Plus')]) {
    expect(icon).toEqual(chemistryIcon('basic'));
  }
});
