import { ping } from '../backend/ping';
import type * as Phones from './network';

const page = () => (typeof window === 'undefined' ? undefined : window);

export const network: typeof Phones.network = {
  async isConnected() {
    if (page()?.navigator.onLine !== false) return true;
    // A computer without any network still reaches a server that runs on it.
    return ping().then(
      () => true,
      () => false,
    );
  },

  watch(listener) {
    let last: boolean | undefined;
    let newestCheck = 0;
    const check = async () => {
      const thisCheck = ++newestCheck;
      const connected = await network.isConnected();
      if (thisCheck !== newestCheck || connected === last) return;
      last = connected;
      listener(connected);
    };
    page()?.addEventListener('online', check);
    page()?.addEventListener('offline', check);
    void check();
  },
};
