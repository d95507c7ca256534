/** Lets each asker have one piece of work at a time, so that nobody waits for all that another one asked for. */
export function lines() {
  const lastOf = new Map<string, Promise<unknown>>();

  return async function inLine<Result>(asker: string, work: () => Promise<Result>): Promise<Result> {
    const mine = Promise.allSettled([lastOf.get(asker)]).then(() => work());
    lastOf.set(asker, mine);
    try {
      return await mine;
    } finally {
      if (lastOf.get(asker) === mine) lastOf.delete(asker);
    }
  };
}
