/**
 * One queue for each client: its work runs one after the other, so nobody waits for everything another client
 * sent.
 */
export function keyedQueue() {
  const lastOf = new Map<string, Promise<unknown>>();

  return async function enqueue<Result>(clientId: string, work: () => Promise<Result>): Promise<Result> {
    const result = Promise.allSettled([lastOf.get(clientId)]).then(() => work());
    lastOf.set(clientId, result);
    try {
      return await result;
    } finally {
      if (lastOf.get(clientId) === result) lastOf.delete(clientId);
    }
  };
}
