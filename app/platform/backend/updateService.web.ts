import type * as Phones from './updateService';

const noUpdate = () => Promise.reject(new Error('There is no update to install'));

/** A page loads the server's newest build each time it opens, so it is always up to date. */
export const updateService: typeof Phones.updateService = {
  check: async () => undefined,
  download: noUpdate,
  install: noUpdate,
  metadata: async () => undefined,
};
