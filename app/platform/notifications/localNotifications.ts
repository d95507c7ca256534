import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

import { withFileScheme } from '../files/fileNames';
import type { Unsubscribe } from '../Listeners';
import { crashLog } from '../tracking/crashLog';

export interface LocalNotification {
  title: string;
  body: string;
  /** The Android channel. */
  channelId: string;
  data?: Record<string, string | undefined>;
  /** A local file. Android shows it as the large icon, iOS as an attachment. */
  imageFile?: string;
}

export type PressedNotification = Pick<LocalNotification, 'title' | 'body' | 'data'>;

Notifications.setNotificationHandler({
  async handleNotification({ request: { trigger } }) {
    // For a push that arrives in the foreground, the app shows its own notification.
    const show = !(trigger && 'type' in trigger && trigger.type === 'push');
    return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: false };
  },
});

/** Converts a picture to PNG. iOS drops a notification whose picture has the wrong file extension. */
async function toPng(uri: string): Promise<string> {
  const context = ImageManipulator.manipulate(uri, { maxWidth: 400 });
  const image = await context.renderAsync().finally(() => context.release());
  return (await image.saveAsync({ format: SaveFormat.PNG }).finally(() => image.release())).uri;
}

async function toContent({ title, body, data, imageFile }: LocalNotification) {
  const content = { title, body, data: { ...data } };
  if (!imageFile) return content;
  const uri = withFileScheme(imageFile);
  try {
    return { ...content, image: Platform.OS === 'ios' ? await toPng(uri) : uri };
  } catch (error) {
    crashLog.record('Notification picture', error);
    return content;
  }
}

let lastPress: string | undefined;

function takePress(response: Notifications.NotificationResponse | null): PressedNotification | undefined {
  if (!response) return undefined;
  const { request, date } = response.notification;
  const press = `${request.identifier} ${date}`;
  if (press === lastPress) return undefined;
  lastPress = press;
  Notifications.clearLastNotificationResponse();
  const { title, body, data } = request.content;
  return { title: title ?? '', body: body ?? '', data: data as PressedNotification['data'] };
}

export const localNotifications = {
  /** Whether notifications are allowed. Asks users who haven't answered yet. */
  requestPermission: async (): Promise<boolean> => (await Notifications.requestPermissionsAsync()).granted,

  /** An Android channel of high importance whose content stays off the lock screen. */
  async createChannel({ id, name }: { id: string; name: string }): Promise<void> {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      importance: Notifications.AndroidImportance.HIGH,
      lockscreenVisibility: Notifications.AndroidNotificationVisibility.PRIVATE,
    });
  },

  async display(notification: LocalNotification): Promise<void> {
    await Notifications.scheduleNotificationAsync({
      content: await toContent(notification),
      trigger: { channelId: notification.channelId },
    });
  },

  async schedule(notification: LocalNotification, atMs: number): Promise<void> {
    await Notifications.scheduleNotificationAsync({
      content: await toContent(notification),
      trigger: {
        type: Notifications.SchedulableTriggerInputTypes.DATE,
        date: atMs,
        channelId: notification.channelId,
      },
    });
  },

  onPress(listener: (notification: PressedNotification) => void): Unsubscribe {
    const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
      const pressed = takePress(response);
      if (pressed) listener(pressed);
    });
    return () => subscription.remove();
  },

  /** The notification whose press opened the app. Each press is reported once, here or through `onPress`. */
  takeLaunching: async (): Promise<PressedNotification | undefined> =>
    takePress(Notifications.getLastNotificationResponse()),
};
