/*
 * Checks when `sendFeedback` asks for a store review, with the real function running against a
 * test server and only the review prompt mocked.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { launchAs, runTestServer, server } from '../../accounts/testDevice';
import { requestReview } from '../../platform/otherApps/storeReview';
import { sendFeedback } from './sendFeedback';

vi.mock('../../platform/otherApps/storeReview', () => ({ requestReview: vi.fn(async () => {}) }));

runTestServer();
// The mock is shared by all tests here, so its call count must start from zero.
beforeEach(() => void vi.mocked(requestReview).mockClear());

/**
 * The array follows the order of the parameters; a missing rating becomes 0.
 */
async function send([performance = 0, content = 0, stability = 0, functionality = 0, overall = 0]: number[]) {
  const { api } = await launchAs();
  const ratings = { performance, content, stability, functionality, overall };
  await sendFeedback(api, { ratings, suggestion: '' }, '1.0');
}

// Fours are good enough, but a single 3 (stability) blocks the prompt.
test.each([
  [[4, 5, 4, 4, 5], 1],
  [[5, 5, 3, 5, 5], 0],
])('the ratings %j lead to %i review prompts', async (ratings, prompts) => {
  await send(ratings);
  expect(requestReview).toHaveBeenCalledTimes(prompts);
});

test('a failed send never leads to the review prompt', async () => {
  // The mutation fails before the ratings are looked at, so even five fives give no prompt.
  server.faults.add({ path: '/graphql', body: 'LEAVE_FEEDBACK', status: 500 });
  await expect(send([5, 5, 5, 5, 5])).rejects.toMatchObject({ statusCode: 500 });
  expect(requestReview).not.toHaveBeenCalled();
});
