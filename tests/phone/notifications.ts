import { randomUUID } from 'node:crypto';
import { imageSize } from 'image-size';

import type { Device } from './Device.ts';

interface Content {
  title: string;
  data?: object;
  image?: string;
}

/** Expo's modules for notifications of the app's own. */
export function notificationModules(device: Device, tellPress: (press: object) => void) {
  const pressOn = (content: Content, identifier = randomUUID() as string) => ({
    notification: { date: Date.now(), request: { identifier, content, trigger: null } },
  });
  // That which starts the app comes before any listener, and is only kept.
  let lastPress = device.startedBy && pressOn({ title: 'Earlier', data: device.startedBy });
  return {
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => lastPress ?? null,
      clearLastNotificationResponse: () => void (lastPress = undefined),
    },
    ExpoNotificationScheduler: {
      /** The user presses the notifications titled "Open". */
      async scheduleNotificationAsync(identifier: string, content: Content) {
        const { title, image } = content;
        const isMisnamed = image && !image.endsWith(`.${imageSize(device.disk.read(image)).type}`);
        if (isMisnamed && device.system === 'ios')
          throw new Error(`iOS shows no notification whose picture has a wrong ending: ${image}`);
        device.notifications.add(title);
        if (title === 'Open') device.later(() => tellPress((lastPress = pressOn(content, identifier))));
        return identifier;
      },
    },
  };
}
