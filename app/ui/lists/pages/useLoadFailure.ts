import { useState } from 'react';

import type { KoviraError } from '../../../core/errors/KoviraError';

/** Returns the error of a failed load. It stays during a retry, or "no results" would flash up. */
export function useLoadFailure(error: KoviraError | null | undefined, pending: boolean): string | undefined {
  const [lastMessage, setLastMessage] = useState<string>();
  const message = error?.message ?? (pending ? lastMessage : undefined);
  if (message !== lastMessage) setLastMessage(message);
  return message;
}
