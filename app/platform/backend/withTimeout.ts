/** Aborts a request after `limitMs`, or when it calls `giveUp`. Phones have no `AbortSignal.timeout`. */
export async function withTimeout<Result>(
  limitMs: number,
  request: (signal: AbortSignal, giveUp: () => void) => Promise<Result>,
): Promise<Result> {
  const abort = new AbortController();
  const giveUp = () => abort.abort(new Error('No response in time'));
  const timer = setTimeout(giveUp, limitMs);
  try {
    return await request(abort.signal, giveUp);
  } finally {
    clearTimeout(timer);
  }
}
