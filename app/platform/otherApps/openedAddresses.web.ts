import type * as Phones from './openedAddresses';

export const openedAddresses: typeof Phones.openedAddresses = {
  async takeLaunching() {
    if (!location.search) return undefined;
    const address = location.href;
    // Left in the address bar, every reload would open it again.
    history.replaceState(history.state, '', location.pathname);
    return address;
  },

  // Every link loads the page anew, so none arrives while it runs.
  onOpen: () => () => {},
};
