import { logCatch } from '../../core/errors/logError';
import { stringTrimmer } from '../../core/text/format';
import { haptics } from '../../platform/device/haptics';
import { imageCache } from '../../platform/files/imageCache';
import { localNotifications } from '../../platform/notifications/localNotifications';

const logFailure = logCatch('Unable to display local notification');

/** Returns undefined if the download fails: the notification matters more than its picture. */
const fileOf = async (image: string) =>
  (await imageCache.pathFor(image.replaceAll(' ', '%20')).catch(logFailure)) ?? undefined;

/** Shows a push that arrives while the app is in the foreground. A tap on the notification returns `data`. */
export function showNotification(
  title: string | undefined,
  body: string | undefined,
  image: string | undefined,
  channelId: 'general' | 'chat',
  data: Record<string, string>,
): void {
  async function display() {
    const imageFile = image ? await fileOf(image) : undefined;
    haptics.play('notificationWarning');
    await localNotifications.display({
      title: title ?? '',
      body: stringTrimmer(body, 100),
      channelId,
      data: { ...data },
      imageFile,
    });
  }
  display().catch(logFailure);
}
