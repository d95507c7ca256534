/**
 * Gives work its turn, so much at a time, the newest first. For lines in which strangers wait for one another: whoever
 * asks for hundreds of things keeps his own waiting, and who comes after him is next.
 */
export function newestFirst(places: number) {
  const waiting: (() => void)[] = [];
  let free = places;

  return async function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    if (free > 0) free--;
    else await new Promise<void>((resolve) => waiting.push(resolve));
    try {
      return await work();
    } finally {
      // The place goes straight to the next: nobody slips in between.
      const next = waiting.pop();
      if (next) next();
      else free++;
    }
  };
}
