import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

import { SETTINGS_PATH } from '../../app/platform/backend/protocol.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';

const server = await serverForEachTest();
const file = join(server.services.dataFolder, 'settings.json');
const served = async () => (await server.stranger.fetch(SETTINGS_PATH)).json();

test('a new file contains the defaults, except for the one that differs between phones', async () => {
  expect(await served()).toEqual(JSON.parse(readFileSync(file, 'utf8')));
  expect(await served()).toMatchObject({ tax: 0.01, nameChangePrice: 90 });
  expect(await served()).not.toHaveProperty('feedAd');
});

test('an edit applies at once, and unknown or invalid settings are ignored and logged', async () => {
  writeFileSync(file, '{ "tax": 0, "feedAd": false, "nameChangePrice": "free", "typo": 1 }');
  expect(await served()).toEqual({ tax: 0, feedAd: false });
  expect(server.services.settings.current()).toMatchObject({ tax: 0, nameChangePrice: 90 });
  expect(server.logged).toEqual([
    expect.stringContaining('nameChangePrice'),
    expect.stringContaining('typo'),
  ]);
});

test('an invalid file does not change the settings, and is logged once', async () => {
  writeFileSync(file, '{ "tax": 0.5 }');
  await served();
  writeFileSync(file, '{ "tax": 0.');
  expect([await served(), await served()]).toEqual([{ tax: 0.5 }, { tax: 0.5 }]);
  expect(server.logged).toHaveLength(1);
});
