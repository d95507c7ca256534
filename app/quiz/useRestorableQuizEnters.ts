import { useEffect, useState } from 'react';

import { remoteSettingDefaults } from '../core/remoteSettings';
import { rootStore } from '../core/rootStore';
import { useStorage } from '../core/storage';
import { calculateRestoreTime } from './restoreTime';

const noneSpent: string[] = [];

/** The server's clock may be a little behind, and would refuse an entry asked for on the dot. */
const grace = 2000;

/** Whether a spent free entry can be restored now, and when the oldest was spent. For observing components. */
export function useRestorableQuizEnters(): [available: boolean, oldest: string | undefined] {
  const [spentTimes] = useStorage(`quizEnters_${rootStore.auth.user?.uid}`, noneSpent);
  const minutes =
    rootStore.settings.cardQuizEnterRestorationMinutes ??
    remoteSettingDefaults.cardQuizEnterRestorationMinutes;
  const [available, setAvailable] = useState(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function check() {
      const restoreTime = calculateRestoreTime(spentTimes, minutes * 60_000, Date.now());
      setAvailable(restoreTime === 0);
      if (restoreTime) timer = setTimeout(check, restoreTime + grace);
    }
    check();
    return () => clearTimeout(timer);
  }, [spentTimes, minutes]);

  return [available, spentTimes[0]];
}
