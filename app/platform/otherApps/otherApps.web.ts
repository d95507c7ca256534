import type * as Phones from './otherApps';

export const otherApps: typeof Phones.otherApps = {
  isAppInstalled: async () => false,
  uriForFile: async (path) => path ?? '',
  openUrl: async (url) => void window.open(url, '_blank', 'noopener'),
};
