import { expect, test } from 'vitest';

import { remoteSettingDefaults } from '../remoteSettings';
import { ProfileStore } from './ProfileStore';

function setUp(stored: Record<string, unknown> = {}, remote: object = remoteSettingDefaults) {
  let changeAppState = (_state: string) => {};
  const profile = new ProfileStore(remote, {
    load: async (key) => stored[key],
    save: (key, value) => (stored[key] = value),
    onAppState: (listener) => (changeAppState = listener),
    isAppInstalled: async () => true,
  });
  return {
    profile,
    stored,
    changeAppState: (state: string) => changeAppState(state),
    read: new Promise((resolve) => setTimeout(resolve)),
  };
}

test('early changes are added to the stored values, and nothing is saved before those are loaded', async () => {
  const settings = { addedAPost: 5, platform: 'pc', fromLaterVersion: true };
  const { profile, stored, changeAppState, read } = setUp({ settings, colors: ['red'] });
  profile.openedEditor();
  profile.pushColor('blue');
  changeAppState('background');
  await read;
  changeAppState('inactive');
  expect(stored.settings).toBe(settings);

  changeAppState('background');
  expect(stored).toMatchObject({
    settings: { addedAPost: 6, platform: 'pc', feedMode: 'recommendation', fromLaterVersion: true },
    colors: ['red', 'blue'],
  });
  expect(profile.instagramInstalled).toBe(true);
});

test('asks for a review after 4, 12 and 34 creations', () => {
  const { profile } = setUp();
  const rounds = [1, 2, 3].map(() => {
    let creations = 0;
    for (; !profile.showStoreReview; creations++) profile.postCreated();
    profile.reviewRequested();
    return creations;
  });
  expect(rounds).toEqual([4, 12, 34]);
});

test.each([
  ['the score only equals the threshold', { reviewScoreThreshold: 20 }],
  ['the remote settings are absent', {}],
])('asks for no review while %s', (_, remote) => {
  const { profile } = setUp({}, remote);
  for (let squads = 0; squads < 5; squads++) profile.squadCreated();
  expect([profile.settings.reviewScore, profile.showStoreReview]).toEqual([20, false]);
});

test('keeps the seven most recent colours, each once', () => {
  const { profile } = setUp();
  for (const color of 'abcdefgah') profile.pushColor(color);
  expect(profile.recentColors.join('')).toBe('hagfedc');
});
