import type * as Phones from './badgeCount';

let shown = 0;

export const badgeCount: typeof Phones.badgeCount = {
  read: async () => shown,
  async write(count) {
    shown = count;
    // Only a page that was installed as an app has an icon to put it on.
    await navigator.setAppBadge?.(count).catch(() => {});
  },
};
