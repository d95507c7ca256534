import { useState } from 'react';

import type { KoviraError } from '../../../core/errors/KoviraError';

/** The message of a failed load. It stays while the list asks again, or "no results" would flash up meanwhile. */
export function useLoadFailure(error: KoviraError | null | undefined, pending: boolean): string | undefined {
  const [kept, setKept] = useState<string>();
  const message = error?.message ?? (pending ? kept : undefined);
  if (message !== kept) setKept(message);
  return message;
}
