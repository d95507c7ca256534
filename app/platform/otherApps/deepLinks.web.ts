import type * as Phones from './deepLinks';

export const deepLinks: typeof Phones.deepLinks = {
  async takeLaunching() {
    if (!location.search) return undefined;
    const url = location.href;
    // If the link stayed in the address bar, every reload would open it again.
    history.replaceState(history.state, '', location.pathname);
    return url;
  },

  // A link always loads the page again, so none arrives while the page is open.
  onOpen: () => () => {},
};
