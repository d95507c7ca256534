import type { Device } from './Device.ts';

/** Where a build without settings looks for its server. The test's own port may begin with the same digits. */
const BUILT_IN_SERVER = /localhost:4000\b/;

/** Carries the app's requests and sockets to the test's server, and to no other. */
export class Network {
  openRequests = 0;
  readonly #device: Device;
  readonly #host: string;
  readonly #sockets = new Map<number, WebSocket>();

  constructor(device: Device, serverUrl: string) {
    this.#device = device;
    this.#host = new URL(serverUrl).host;
  }

  async request(address: string, init: RequestInit) {
    this.openRequests++;
    try {
      const response = await fetch(this.#locate(address), init);
      return { status: response.status, headers: [...response.headers], bytes: await response.bytes() };
    } finally {
      this.openRequests--;
    }
  }

  /** React Native's WebSocketModule. */
  readonly socketModule = {
    connect: (address: string, _protocols: unknown, _options: unknown, id: number) => {
      const socket = new WebSocket(this.#locate(address));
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

  #locate(address: string): URL {
    const url = new URL(address.replace(BUILT_IN_SERVER, this.#host));
    if (url.host === this.#host) return url;
    this.#device.report(`The app asked a foreign server: ${address}`);
    throw new Error('Network request failed');
  }
}
