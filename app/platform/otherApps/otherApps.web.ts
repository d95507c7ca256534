import type { OtherApps } from './otherApps';

export const otherApps: OtherApps = {
  isAppInstalled: async () => false,
  uriForFile: async (path) => path ?? '',
  openUrl: async (url) => void window.open(url, '_blank', 'noopener'),
};
