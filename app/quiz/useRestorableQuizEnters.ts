import { useEffect, useState } from 'react';

import { clockSkew } from '../api/links/serverClock';
import { logCatch } from '../core/errors/logError';
import { remoteSettingDefaults } from '../core/remoteSettings';
import { rootStore } from '../core/rootStore';
import { getArray, setArray, useStorage } from '../core/storage';
import { tr } from '../i18n/tr';
import { localNotifications } from '../platform/notifications/localNotifications';
import { calculateRestoreTime } from './restoreTime';

const noneSpent: string[] = [];

const MINUTE = 60_000;

/** A margin: a server whose clock is slightly behind would refuse an entry requested exactly on time. */
const GRACE = 2000;

export type RestorableQuizEnters = [
  available: boolean,
  /** When the oldest restorable entry was spent, as the server wrote the time. */
  oldest: string | undefined,
  /** Call it after the server has restored that entry. */
  restoreAction: () => void,
  /** Call it after the server has spent an entry. */
  spendAction: (time: string | null | undefined) => void,
];

export const restorationMinutes = (): number =>
  rootStore.settings.cardQuizEnterRestorationMinutes ?? remoteSettingDefaults.cardQuizEnterRestorationMinutes;

/** The signed-in user's spent entries that can be restored for free. Use it in observer components. */
export function useRestorableQuizEnters(): RestorableQuizEnters {
  const most =
    rootStore.settings.cardQuizMaxEnterRestorations ?? remoteSettingDefaults.cardQuizMaxEnterRestorations;
  return useRestorableQuizEntersWithParams(rootStore.auth.user?.uid, most, restorationMinutes() * MINUTE);
}

function useRestorableQuizEntersWithParams(
  userId: string | undefined,
  most: number,
  period: number,
): RestorableQuizEnters {
  const key = `quizEnters_${userId}`;
  const [spentTimes] = useStorage(key, noneSpent);
  // Re-renders the components that show the remaining time.
  const [minutesLeft, setMinutesLeft] = useState<number>();
  const available = minutesLeft === 0;
  const [oldest] = spentTimes;
  const ahead = clockSkew.get();

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function check() {
      const restoreTime = calculateRestoreTime(spentTimes, period, Date.now() - ahead);
      setMinutesLeft(restoreTime && Math.ceil(restoreTime / MINUTE));
      if (restoreTime) timer = setTimeout(check, restoreTime > MINUTE ? MINUTE : restoreTime + GRACE);
    }
    check();
    return () => clearTimeout(timer);
  }, [spentTimes, period, ahead]);

  // Both run after a response, so they read the list again: it may have changed in the meantime.
  function restoreAction() {
    const [first, ...rest] = getArray(key, noneSpent);
    if (available && first === oldest) setArray(key, rest);
  }

  function spendAction(time: string | null | undefined) {
    const tracked = getArray(key, noneSpent);
    if (!time || tracked.length >= most) return;
    setArray(key, [...tracked, time]);
    const notification = {
      title: tr('screens.cardQuiz.freeEnterNotificationTitle'),
      body: tr('screens.cardQuiz.freeEnterNotificationMessage'),
      channelId: 'cardQuiz',
    };
    localNotifications
      .schedule(notification, Date.parse(time) + period + clockSkew.get())
      .catch(logCatch('Unable to schedule local notification'));
  }

  return [available, oldest, restoreAction, spendAction];
}
