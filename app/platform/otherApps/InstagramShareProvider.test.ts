import { beforeEach, expect, test, vi } from 'vitest';

import { InstagramShareProvider } from './InstagramShareProvider';
import { otherApps } from './otherApps';

const { appInfo, native } = vi.hoisted(() => ({
  appInfo: { system: 'ios' },
  native: { sharePhoto: vi.fn() },
}));
vi.mock('../device/appInfo', () => ({ appInfo }));
vi.mock('./instagramModule', () => ({ instagramModule: () => native }));
const openUrl = vi.spyOn(otherApps, 'openUrl').mockResolvedValue();

function runOn(system: string, installedApp?: string) {
  appInfo.system = system;
  vi.spyOn(otherApps, 'isAppInstalled').mockImplementation(async (id) => id === installedApp);
}

beforeEach(() => void vi.clearAllMocks());

test('iOS opens a link with the asset id, and Android passes the content URI', async () => {
  runOn('ios', 'instagram://');
  await InstagramShareProvider.sharePhoto({ assetId: 'ph://A1/L0/001' });
  runOn('android', 'com.instagram.android');
  await InstagramShareProvider.sharePhoto({ assetId: 'content://media/7' });
  expect(openUrl.mock.calls).toEqual([['instagram://library?AssetPath=ph://A1/L0/001']]);
  expect(native.sharePhoto.mock.calls).toEqual([['content://media/7']]);
});

test.each([
  ['ios', undefined, 'APP_NOT_INSTALLED'],
  ['android', undefined, 'APP_NOT_INSTALLED'],
  ['android', 'com.instagram.android', 'MISSING_PROPERTY'],
])('on %s with %s installed, a share without an asset fails with %s', async (system, installed, code) => {
  runOn(system, installed);
  await expect(InstagramShareProvider.sharePhoto({})).rejects.toMatchObject({ code });
  expect(openUrl).not.toHaveBeenCalled();
  expect(native.sharePhoto).not.toHaveBeenCalled();
});
