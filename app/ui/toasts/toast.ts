import { observable, runInAction } from 'mobx';

import type { SharePostReminderProps } from './SharePostReminder';

export interface Toast {
  type: 'sharePost';
  props: SharePostReminderProps;
}

const shown = observable.box<Toast | undefined>(undefined, { deep: false });

/** The one toast at the bottom of the screen. It stays until it is hidden or another takes its place. */
export const toast = {
  current: () => shown.get(),
  show: (next: Toast) => runInAction(() => shown.set(next)),
  hide: () => runInAction(() => shown.set(undefined)),
};
