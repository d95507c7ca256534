import { addresses } from './addresses';
import { authClient } from './auth';
import { BAD_TOKEN_CLOSE_CODE, type LiveEvent, type LiveRequest } from './protocol';

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 15_000;

/**
 * Keeps a socket open as the user who is signed in now, until he leaves or the answered function is
 * called. `requests` are sent again after every reconnect: the server forgets them with the socket.
 */
export function openLiveSocket(requests: LiveRequest[], onEvent: (event: LiveEvent) => void): () => void {
  const uid = authClient.currentUser?.uid;
  let socket: WebSocket | undefined;
  let pause = FIRST_PAUSE;
  let closed = false;

  const wanted = () => !closed && uid !== undefined && authClient.currentUser?.uid === uid;

  function reconnect(renewToken: boolean) {
    if (!wanted()) return;
    setTimeout(() => wanted() && connect(renewToken), pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  }

  async function connect(renewToken: boolean) {
    const token = await authClient.getIdToken(renewToken).catch(() => undefined);
    if (token === undefined || !wanted()) return reconnect(renewToken);
    const opened = (socket = new WebSocket(addresses.live));
    opened.onopen = () => {
      for (const request of [{ type: 'hello', token }, ...requests]) opened.send(JSON.stringify(request));
    };
    opened.onmessage = ({ data }) => {
      pause = FIRST_PAUSE;
      if (wanted()) onEvent(JSON.parse(data));
    };
    opened.onclose = ({ code }) => reconnect(code === BAD_TOKEN_CLOSE_CODE);
  }

  void connect(false);
  return () => {
    closed = true;
    socket?.close();
  };
}
