import { appState } from '../device/appState';
import { newUuid } from '../device/uuid';
import { Listeners } from '../Listeners';
import { localNotifications } from '../notifications/localNotifications';
import { syncStorage } from '../storage/syncStorage';
import { openLiveSocket } from './liveSocket';
import type { PushMessage } from './protocol';

const TOKEN_KEY = 'pushToken';

const reconnects = new Listeners();

let backgroundHandler: ((message: PushMessage) => Promise<unknown>) | undefined;

// With a hosted push service, the system would show these notifications. Here the app does it.
async function deliverInBackground(message: PushMessage): Promise<void> {
  const { notification, data } = message;
  await Promise.allSettled([
    notification && localNotifications.display({ channelId: 'general', ...notification, data }),
    backgroundHandler?.(message),
  ]);
}

/** The local server pushes over a WebSocket, so messages arrive only while the app's process runs. */
export const push = {
  /** The push token, which identifies this device in the user's record. */
  async getToken(): Promise<string> {
    const token = syncStorage.get<string>(TOKEN_KEY) ?? newUuid();
    syncStorage.set(TOKEN_KEY, token);
    return token;
  },

  onTokenRefresh(listener: (token: string) => void): () => void {
    let known = syncStorage.get<string>(TOKEN_KEY);
    return syncStorage.watch(TOKEN_KEY, () => {
      const token = syncStorage.get<string>(TOKEN_KEY);
      if (known !== undefined && token !== undefined && token !== known) listener(token);
      known = token ?? known;
    });
  },

  /** Connects the signed-in user. `listener` gets the messages that arrive in the foreground. */
  onMessage(listener: (message: PushMessage) => void): () => void {
    let connections = 0;
    return openLiveSocket([], (event) => {
      if (event.type === 'ready' && ++connections > 1) reconnects.emit();
      if (event.type !== 'push') return;
      if (appState.current() === 'background') void deliverInBackground(event.message);
      else listener(event.message);
    });
  },

  /** Called when the connection is back. Messages sent while it was down are not pushed again. */
  onReconnect: reconnects.add,

  setBackgroundHandler(handler: (message: PushMessage) => Promise<unknown>): void {
    backgroundHandler = handler;
  },

  /** The notification whose tap launched the app. Each is returned only once. */
  takeLaunching: () => localNotifications.takeLaunching(),
};
