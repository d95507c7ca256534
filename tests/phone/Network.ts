import type { Device } from './Device.ts';

/**
 * The default server URL of a build. `\b` matters because the test server's port may begin with the same
 * digits.
 */
const BUILT_IN_SERVER = /localhost:4000\b/;

/** Sends the app's requests and sockets to the test server, and reports any other server. */
export class Network {
  openRequests = 0;
  readonly #device: Device;
  readonly #host: string;
  readonly #sockets = new Map<number, WebSocket>();

  constructor(device: Device, serverUrl: string) {
    this.#device = device;
    this.#host = new URL(serverUrl).host;
  }

  async request(url: string, init: RequestInit) {
    this.openRequests++;
    try {
      const response = await fetch(this.#toTestServer(url), init);
      return { status: response.status, headers: [...response.headers], bytes: await response.bytes() };
    } finally {
      this.openRequests--;
    }
  }

  /** React Native's WebSocketModule. */
  readonly socketModule = {
    connect: (url: string, _protocols: unknown, _options: unknown, id: number) => {
      const socket = new WebSocket(this.#toTestServer(url));
      this.#sockets.set(id, socket);
      socket.onopen = () => this.#device.emit('websocketOpen', { id, protocol: '' });
      socket.onclose = ({ code }) => this.#device.emit('websocketClosed', { id, code, reason: '' });
      socket.onmessage = ({ data }) => this.#device.emit('websocketMessage', { id, type: 'text', data });
    },
    send: (text: string, id: number) => this.#sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => this.#sockets.get(id)?.close(),
  };

  close(): void {
    this.#sockets.forEach((socket) => socket.close());
  }

  #toTestServer(requested: string): URL {
    const url = new URL(requested.replace(BUILT_IN_SERVER, this.#host));
    if (url.host === this.#host) return url;
    this.#device.report(`The app sent a request to another server: ${requested}`);
    throw new Error('Network request failed');
  }
}
