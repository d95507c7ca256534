/*
 * Checks which phases a season gets, how large the exported pictures are, and how a draft gathers
 * colours and files until it becomes the server's input. The draft tests step through a real
 * `RarityDraft` without a screen, a drawing or an upload.
 */
import { expect, test } from 'vitest';

import { RarityDraft } from './RarityDraft';
import { exportBox, preparePlayerVersionInput } from './rarityFiles';
import { rarityPhases } from './rarityPhases';

/**
 * The colours are markers rather than real values, so an expectation shows whether a field came
 * from the base or from a choice.
 */
const base = {
  id: '7',
  image: 'gold',
  season: '21',
  generation: 'FUT',
  barActive: true,
  barColor: '#base',
  textColor: '#base',
  startColor: '#start',
  custom: false,
};

test.each([
  ['25', false, ['barColor']],
  ['KOVIRA24', true, ['barColor']],
  ['23', true, ['barColor', 'linesColor']],
  ['19', false, []],
  ['18', true, []],
])('season %s (bar: %s) ends with the phases %j', (season, barActive, last) => {
  // The first four phases are the same for any season: two pictures and two text colours. What
  // follows depends on the season and the bar.
  const phases = rarityPhases({ ...base, season, barActive });
  expect(phases.slice(4).flatMap(({ keys }) => keys)).toEqual(last);
});

// The sizes fit into 644 x 900. The tiny ones here reach the full width, while season 18 is
// limited by its height: 600 x 900.
test.each([
  ['24', false, 644, 900],
  ['24', true, 644, 758.31],
  ['25', true, 644, 893.61],
  ['18', false, 600, 900],
])('the picture of season %s (tiny: %s) has %d x %d pixels', (season, tiny, width, height) => {
  expect(exportBox(season, tiny)).toEqual({ width: expect.closeTo(width), height: expect.closeTo(height) });
});

test('later colours override the main one, and a phase without a choice changes nothing', () => {
  const draft = new RarityDraft(base, 'photo');
  // Without a small picture this skips the second phase, so the loop starts at the main text
  // colour.
  draft.leaveMainImage();
  // The entries meet the phases for main text, top text, bar and lines. `undefined` leaves the bar
  // at `#base`, while `#top` and `#lines` replace the `#main` that the first colour had put in
  // their fields.
  for (const color of ['#main', '#top', undefined, '#lines']) {
    if (color) draft.change(draft.phase, color);
    draft.next();
  }
  const design = { ...draft.design, smallCard: 'file', name: 'Mine', access: 'store' } as const;
  expect(preparePlayerVersionInput(design, 'key')).toEqual({
    name: 'Mine',
    image: 'key',
    access: 'store',
    custom: true,
    season: '21',
    generation: 'FUT',
    startColor: '#start',
    barActive: true,
    barColor: '#base',
    textColor: '#main',
    tinyCardTextColor: '#main',
    topTextColor: '#top',
    tinyCardTopTextColor: '#top',
    linesColor: '#lines',
  });
});

test('a slow snapshot is awaited, keeps the colours chosen meanwhile, and never replaces a newer one', async () => {
  const draft = new RarityDraft(base, 'photo');
  const [older, newer] = [Promise.withResolvers<string>(), Promise.withResolvers<string>()];
  void draft.takeSnapshot(older.promise);
  void draft.takeSnapshot(newer.promise);
  draft.leaveMainImage();
  draft.change(draft.phase, '#main');
  // Called before either file is ready. It waits on the same promise as the second `takeSnapshot`,
  // which began waiting earlier and so has set the image by then.
  const written = draft.written();
  // The older file comes last on purpose: it would win if `takeSnapshot` did not check that its
  // promise is still the phase's current one.
  newer.resolve('newer');
  older.resolve('older');
  expect(await written).toMatchObject({ image: 'newer', textColor: '#main' });
});
