/** Ends a request that takes longer, or for which `giveUp` is called. Phones have no `AbortSignal.timeout`. */
export async function withTimeout<Answer>(
  limitMs: number,
  request: (signal: AbortSignal, giveUp: () => void) => Promise<Answer>,
): Promise<Answer> {
  const abort = new AbortController();
  const giveUp = () => abort.abort(new Error('No answer in time'));
  const timer = setTimeout(giveUp, limitMs);
  try {
    return await request(abort.signal, giveUp);
  } finally {
    clearTimeout(timer);
  }
}
