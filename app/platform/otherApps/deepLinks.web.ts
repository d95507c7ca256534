import type * as Phones from './deepLinks';

export const deepLinks: typeof Phones.deepLinks = {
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
