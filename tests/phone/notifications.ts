import { randomUUID } from 'node:crypto';
import { imageSize } from 'image-size';

import type { Device } from './Device.ts';

interface Content {
  title: string;
  data?: object;
  image?: string;
}

/** Expo's modules for local notifications. */
export function notificationModules(device: Device, onPress: (press: object) => void) {
  const pressOn = (content: Content, identifier = randomUUID() as string) => ({
    notification: { date: Date.now(), request: { identifier, content, trigger: null } },
  });
  // The press that started the app came before any listener, so it can only be queried.
  let lastPress = device.startedBy && pressOn({ title: 'Earlier', data: device.startedBy });
  return {
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => lastPress ?? null,
      clearLastNotificationResponse: () => void (lastPress = undefined),
    },
    ExpoNotificationScheduler: {
      /** Shows a notification, and presses it if its title is "Open". */
      async scheduleNotificationAsync(identifier: string, content: Content) {
        const { title, image } = content;
        const isMisnamed = image && !image.endsWith(`.${imageSize(device.disk.read(image)).type}`);
        if (isMisnamed && device.system === 'ios')
          throw new Error(`iOS shows no notification whose picture has a wrong ending: ${image}`);
        device.notifications.add(title);
        if (title === 'Open') device.later(() => onPress((lastPress = pressOn(content, identifier))));
        return identifier;
      },
    },
  };
}
