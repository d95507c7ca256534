import type { PushType } from '../../app/messaging/push/pushKinds.ts';
import type { PushMessage } from '../../app/platform/backend/protocol.ts';
import { Listeners } from '../base/Listeners.ts';
import { newId } from '../base/newId.ts';

export interface PushContent {
  notification?: PushMessage['notification'];
  /**
   * The type decides what the app does. `image` can be a stored path: each app gets it as a URL with the
   * origin under which it reaches the server.
   */
  data: { type: PushType; [key: string]: string | null | undefined };
}

/** Sends push notifications to the apps that are currently open. Nothing is stored for the others. */
export class Push {
  readonly #apps = new Listeners<PushMessage>();

  send(uid: string, { notification, data }: PushContent): void {
    const texts = Object.entries(data).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    );
    this.#apps.emit(uid, { messageId: newId(), notification, data: Object.fromEntries(texts) });
  }

  subscribe(uid: string, listener: (message: PushMessage) => void): () => void {
    return this.#apps.add(uid, listener);
  }

  usersOnline(): string[] {
    return this.#apps.keys();
  }
}
