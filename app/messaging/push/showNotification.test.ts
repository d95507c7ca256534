/*
 * Checks the notification that is handed to the system, with the picture cache replaced by a fake.
 * A failed download must cost the picture and one log entry, not the notification.
 */
import { expect, test, vi } from 'vitest';

import { imageCache } from '../../platform/files/imageCache';
import { localNotifications } from '../../platform/notifications/localNotifications';
import { crashLog } from '../../platform/tracking/crashLog';
import { showNotification } from './showNotification';

test.each([
  ['no picture', '', undefined, 0],
  ['a picture with spaces in its URL', 'http://a/b c d', 'file of http://a/b%20c%20d', 0],
  ["a picture that can't be fetched", 'http://gone', undefined, 1],
])('a notification with %s is shown', async (_, image, imageFile, failures) => {
  // The reset clears the calls of the row before, which would otherwise be counted again.
  const logged = vi.spyOn(crashLog, 'record').mockReset().mockReturnValue();
  const display = vi.spyOn(localNotifications, 'display').mockReset().mockResolvedValue();
  vi.spyOn(imageCache, 'pathFor').mockImplementation(async (url) => {
    if (url === 'http://gone') throw new Error('404');
    return `file of ${url}`;
  });

  // One character over the limit of 100, so the body is cut and gets three dots.
  showNotification('Title', 'x'.repeat(101), image, 'general', { type: 'like' });
  // `showNotification` returns before the picture is fetched, so the test has to wait for the
  // call.
  await expect
    .poll(() => display.mock.calls)
    .toEqual([
      [
        {
          title: 'Title',
          body: `${'x'.repeat(100)}...`,
          channelId: 'general',
          data: { type: 'like' },
          imageFile,
        },
      ],
    ]);
  expect(logged).toHaveBeenCalledTimes(failures);
});
