import { appState } from '../device/appState';
import { newUuid } from '../device/uuid';
import { Listeners } from '../Listeners';
import { localNotifications } from '../notifications/localNotifications';
import { syncStorage } from '../storage/syncStorage';
import { openLiveSocket } from './liveSocket';
import type { PushMessage } from './protocol';

const TOKEN_KEY = 'pushToken';

const reconnections = new Listeners();

let backgroundHandler: ((message: PushMessage) => Promise<unknown>) | undefined;

// A hosted push service has the system show these; with the local server that falls to us.
async function deliverInBackground(message: PushMessage): Promise<void> {
  const { notification, data } = message;
  await Promise.allSettled([
    notification && localNotifications.display({ channelId: 'general', ...notification, data }),
    backgroundHandler?.(message),
  ]);
}

/** The local server pushes over a socket, so messages arrive only while the app's process runs. */
export const push = {
  /** Names this device in its user's record. */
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

  /** Connects the signed-in user. The listener gets the messages that arrive in the foreground. */
  onMessage(listener: (message: PushMessage) => void): () => void {
    let greetings = 0;
    return openLiveSocket([], (event) => {
      if (event.type === 'ready' && ++greetings > 1) reconnections.emit();
      if (event.type !== 'push') return;
      if (appState.current() === 'background') void deliverInBackground(event.message);
      else listener(event.message);
    });
  },

  /** The connection is back. What was sent while it was down is not pushed any more. */
  onReconnect: reconnections.add,

  setBackgroundHandler(handler: (message: PushMessage) => Promise<unknown>): void {
    backgroundHandler = handler;
  },

  /** The notification whose tap launched the app; each is answered only once. */
  takeLaunching: () => localNotifications.takeLaunching(),
};
