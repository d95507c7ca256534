import { authClient } from './signIn/auth';
import { BAD_TOKEN_CLOSE_CODE, HEARTBEAT_INTERVAL, type LiveEvent, type LiveRequest } from './protocol';
import { announceOnline, scheduleProbe } from './retry';
import { urls } from './urls';

const MAX_SILENCE = 2.5 * HEARTBEAT_INTERVAL;

/**
 * Keeps a socket open as the user who is signed in now, until he leaves or the answered function is
 * called. `requests` are sent again after every reconnect: the server forgets them with the socket.
 */
export function openLiveSocket(requests: LiveRequest[], onEvent: (event: LiveEvent) => void): () => void {
  const uid = authClient.currentUser?.uid;
  let attempt = 0;
  let closed = false;
  let drop = () => {};

  const wanted = () => !closed && uid !== undefined && authClient.currentUser?.uid === uid;

  function reconnect(renewToken: boolean) {
    if (wanted()) drop = scheduleProbe(attempt++, () => void connect(renewToken));
  }

  async function connect(renewToken: boolean) {
    const token = await authClient.getIdToken(renewToken).catch(() => undefined);
    if (token === undefined || !wanted()) return reconnect(renewToken);
    const socket = new WebSocket(urls.live);
    let silence: ReturnType<typeof setTimeout>;
    drop = () => {
      clearTimeout(silence);
      socket.onmessage = socket.onclose = null;
      socket.close();
    };
    // A line that breaks without a word would call `onclose` minutes later.
    const awaitSignOfLife = () => {
      clearTimeout(silence);
      silence = setTimeout(() => end(false), MAX_SILENCE);
    };
    const end = (tokenIsBad: boolean) => {
      drop();
      reconnect(tokenIsBad);
    };

    awaitSignOfLife();
    socket.onopen = () => {
      for (const request of [{ type: 'hello', token }, ...requests]) socket.send(JSON.stringify(request));
    };
    socket.onmessage = ({ data }) => {
      awaitSignOfLife();
      if (attempt > 0) announceOnline();
      attempt = 0;
      if (wanted()) onEvent(JSON.parse(data));
    };
    socket.onclose = ({ code }) => end(code === BAD_TOKEN_CLOSE_CODE);
  }

  void connect(false);
  return () => {
    closed = true;
    drop();
  };
}
