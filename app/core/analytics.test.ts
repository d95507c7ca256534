import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { analyticsService } from '../platform/tracking/analyticsService';
import * as analytics from './analytics';

let sent: Record<string, unknown>[];
let analyticsStatus: number;

beforeEach(() => {
  sent = [];
  analyticsStatus = 200;
  vi.stubEnv('EXPO_PUBLIC_ANALYTICS_URL', 'https://analytics.example');
  vi.stubEnv('EXPO_PUBLIC_CRASH_REPORTS_URL', 'https://crashes.example');
  vi.stubGlobal('fetch', async (url: string, { body }: { body: string }) => {
    sent.push(JSON.parse(body));
    return new Response('', { status: url.includes('analytics') ? analyticsStatus : 200 });
  });
});
afterEach(() => void vi.restoreAllMocks());

const failures = () => sent.filter(({ kind }) => kind === 'failure').map(({ context }) => context);

test('a screen is logged three ways, with the user and their properties', () => {
  analytics.setUserId('u1');
  analytics.setColorTheme(undefined);
  analytics.logCurrentScreen('feed');
  expect(sent).toMatchObject([
    {
      name: 'screen_view',
      parameters: { screen_name: 'feed' },
      userId: 'u1',
      userProperties: { colorTheme: 'none' },
    },
    { name: 'Page_feed', parameters: {} },
    { kind: 'appEvent', name: 'feed' },
  ]);
});

test('events carry only their own parameters, under the names the reports expect', () => {
  const filter = { type: 'club', id: '7' };
  analytics.logAddFilter(filter);
  analytics.logSearch('Ana Silva');
  analytics.logAdCommonAdLoaded({ adUnit: 'a' });
  analytics.logAdCommonAdShowing({ unitAd: 'a', placement: 'Common' });
  expect(sent.map(({ name, parameters }) => [name, parameters])).toEqual([
    ['add_filter', { type: 'club' }],
    ['search', { search_term: 'Ana Silva' }],
    ['ad_common_loaded', { adUnit: 'a' }],
    ['ad_common_showing', { unitAd: 'a', placement: 'Common' }],
  ]);
});

test('tracking that fails, late or at once, is recorded and never reaches the caller', async () => {
  analyticsStatus = 500;
  vi.spyOn(analyticsService, 'setUserProperty').mockImplementation(() => {
    throw new Error('down');
  });
  analytics.setColorTheme('dark');
  analytics.logShare('SharePost');
  analytics.logSearch('x');
  await expect
    .poll(failures)
    .toEqual(['Unable to set color mode', 'Unable to log: share', 'Unable to log: Search']);
});

test('without a collector nothing leaves the device', () => {
  vi.unstubAllEnvs();
  analytics.logCurrentScreen('feed');
  expect(sent).toEqual([]);
});
