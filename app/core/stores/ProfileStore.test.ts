import { expect, test } from 'vitest';

import { remoteSettingDefaults } from '../remoteSettings';
import { ProfileStore } from './ProfileStore';

function setUp(stored: Record<string, unknown> = {}, remote: object = remoteSettingDefaults) {
  let tell = (_state: string) => {};
  const profile = new ProfileStore(remote, {
    load: async (key) => stored[key],
    save: (key, value) => (stored[key] = value),
    onAppState: (listener) => (tell = listener),
    isAppInstalled: async () => true,
  });
  return {
    profile,
    stored,
    tell: (state: string) => tell(state),
    read: new Promise((resolve) => setTimeout(resolve)),
  };
}

test('early changes add up with the stored ones, and nothing is written before those are read', async () => {
  const settings = { addedAPost: 5, platform: 'pc', fromLaterVersion: true };
  const { profile, stored, tell, read } = setUp({ settings, colors: ['red'] });
  profile.openedEditor();
  profile.pushColor('blue');
  tell('background');
  await read;
  tell('inactive');
  expect(stored.settings).toBe(settings);

  tell('background');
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

test('keeps the seven colours used last, each once', () => {
  const { profile } = setUp();
  for (const color of 'abcdefgah') profile.pushColor(color);
  expect(profile.recentColors.join('')).toBe('hagfedc');
});
