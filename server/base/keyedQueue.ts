/** Lets each clientId have one piece of work at a time, so that nobody waits for all that another one asked for. */
export function keyedQueue() {
  const lastOf = new Map<string, Promise<unknown>>();

  return async function enqueue<Result>(clientId: string, work: () => Promise<Result>): Promise<Result> {
    const mine = Promise.allSettled([lastOf.get(clientId)]).then(() => work());
    lastOf.set(clientId, mine);
    try {
      return await mine;
    } finally {
      if (lastOf.get(clientId) === mine) lastOf.delete(clientId);
    }
  };
}
