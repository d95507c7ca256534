import { on, once } from 'node:events';
import { WebSocket } from 'ws';

import {
  LIVE_PATH,
  type LiveEvent,
  type LiveRequest,
  type PushMessage,
} from '../../app/platform/backend/protocol.ts';

/** A WebSocket to the server, like that of a running app. */
export class LiveClient {
  /** All pushes received so far. */
  readonly pushes: PushMessage[] = [];
  pings = 0;
  /** Resolves with the close code. */
  readonly closed: Promise<number>;
  readonly #socket: WebSocket;
  readonly #opened: Promise<unknown>;
  readonly #messages: AsyncIterator<unknown[]>;

  constructor(serverUrl: string) {
    this.#socket = new WebSocket(serverUrl.replace('http', 'ws') + LIVE_PATH);
    this.#opened = once(this.#socket, 'open');
    this.#messages = on(this.#socket, 'message', { close: ['close'] });
    this.closed = new Promise((resolve) => this.#socket.on('close', resolve));
    this.#socket.on('message', (data) => {
      const event: LiveEvent = JSON.parse(String(data));
      if (event.type === 'push') this.pushes.push(event.message);
      if (event.type === 'ping') this.pings++;
    });
  }

  async send(request: LiveRequest | string): Promise<void> {
    await this.#opened;
    this.#socket.send(typeof request === 'string' ? request : JSON.stringify(request));
  }

  stopReading(): void {
    this.#socket.pause();
  }

  /**
   * Returns the oldest event that was not returned before, without pings. Undefined after the socket has
   * closed.
   */
  async next(): Promise<LiveEvent | undefined> {
    const { done, value } = await this.#messages.next();
    if (done) return undefined;
    const event: LiveEvent = JSON.parse(String(value[0]));
    return event.type === 'ping' ? this.next() : event;
  }
}
