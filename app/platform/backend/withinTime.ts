/** Ends a request that takes longer. Phones have no `AbortSignal.timeout`. */
export async function withinTime<Answer>(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(new Error('No answer in time')), limitMs);
  try {
    return await request(abort.signal);
  } finally {
    clearTimeout(timer);
  }
}
