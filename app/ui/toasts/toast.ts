import { observable, runInAction } from 'mobx';

import type { SharePostReminderProps } from './SharePostReminder';

export interface Toast {
  type: 'sharePost';
  props: SharePostReminderProps;
}

const shown = observable.box<Toast | undefined>(undefined, { deep: false });
const screenInFront = observable.box<string>();

/**
 * The toast at the bottom of the screen. It stays until it is hidden or replaced. While the user is on
 * another screen, it is not shown, since it would cover their work.
 */
export const toast = {
  current: () => shown.get(),
  screenInFront: () => screenInFront.get(),
  screenChanged: (name: string | undefined) => runInAction(() => screenInFront.set(name)),
  show: (next: Toast) => runInAction(() => shown.set(next)),
  hide: () => runInAction(() => shown.set(undefined)),
};
