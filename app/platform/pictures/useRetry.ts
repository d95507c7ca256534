import { useEffect, useEffectEvent } from 'react';

import { push } from '../backend/push';

/** A picture that could not be had while the server was away is asked for again when it is back. */
export function useRetry(failed: boolean, retry: () => void): void {
  const onReconnect = useEffectEvent(retry);
  useEffect(() => (failed ? push.onReconnect(() => onReconnect()) : undefined), [failed]);
}
