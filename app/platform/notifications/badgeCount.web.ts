import type * as Phones from './badgeCount';

let shown = 0;

export const badgeCount: typeof Phones.badgeCount = {
  read: async () => shown,
  async write(count) {
    shown = count;
    // Only a page that the user has installed as an app has an icon with a badge.
    await navigator.setAppBadge?.(count).catch(() => {});
  },
};
