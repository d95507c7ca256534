import { useEffect, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { logCatch } from '../../../core/errors/logError';
import { wait } from '../../../core/timers';

/** A band that shuts the moment it is let go looks like a pull that did nothing. */
const leastOpenMs = 500;

/** The band above a list: how far it is pulled open, and whether a refresh holds it there. */
export function useRefreshBand(height: number, loading: boolean, onRefresh: () => unknown) {
  const distance = useSharedValue(0);
  const [phase, setPhase] = useState<'closed' | 'asking' | 'answered'>('closed');
  if (phase === 'answered' && !loading) setPhase('closed');
  const refreshing = phase !== 'closed';

  useEffect(() => {
    if (!refreshing) distance.set(withTiming(0));
  }, [refreshing, distance]);

  async function release(pulled: number) {
    if (pulled < height) return distance.set(withTiming(0));
    setPhase('asking');
    await Promise.all([Promise.resolve().then(onRefresh).catch(logCatch('onRefresh')), wait(leastOpenMs)]);
    setPhase('answered');
  }

  return { distance, refreshing, release };
}
