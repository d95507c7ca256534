import { Clock } from '../../base/Clock.ts';
import type { Random } from '../../base/Random.ts';
import type { Context } from '../../graph/Context.ts';
import { day } from '../../base/durations.ts';
import type { Services } from '../../Services.ts';
import { turnPeriods } from '../../standings/keepStandings.ts';
import type { Person } from './people.ts';

interface Deed {
  time: number;
  person: Person;
  act: (context: Context) => void;
}

/**
 * The community's past. Deeds are noted in any order and then done in the order of time, by the code that
 * serves requests, so counts, standings, awards and activity come out as real use would leave them.
 */
export class Story {
  readonly services: Services;
  readonly random: Random;
  readonly now: number;
  readonly #deeds: Deed[] = [];
  readonly #decks = new Map<readonly unknown[], unknown[]>();

  constructor(services: Services, random: Random) {
    this.services = services;
    this.random = random;
    this.now = services.clock.now();
  }

  /** Answers a way to get at the deed's result, for the deeds that come after it. */
  at<Result>(time: number, person: Person, act: (context: Context) => Result): () => Result {
    let result: Result;
    this.#deeds.push({ time, person, act: (context) => (result = act(context)) });
    return () => result;
  }

  /** A moment between then and now: mostly soon, and within two days. */
  soonAfter(time: number): number {
    const share = 0.005 + 0.99 * this.random.next() ** 3;
    return time + Math.floor(share * Math.min(this.now - time, 2 * day));
  }

  /** Like drawing from a shuffled deck: no item comes again before all have come. */
  draw<Item>(items: readonly Item[]): Item {
    if (!this.#decks.get(items)?.length) this.#decks.set(items, this.random.sample(items, items.length));
    return this.#decks.get(items)!.pop() as Item;
  }

  /** The first items are the likeliest. */
  favourite<Item>(items: readonly Item[]): Item {
    return items[Math.floor(this.random.next() ** 2 * items.length)]!;
  }

  play(): void {
    const { services } = this;
    const clock = new Clock();
    let today: number | undefined;
    for (const { time, person, act } of this.#deeds.sort((a, b) => a.time - b.time)) {
      if (today !== Math.floor(time / day)) turnPeriods(services.db, time);
      today = Math.floor(time / day);
      clock.set(time);
      const caller = { id: person.id, anonymous: false, verified: true };
      act({ services, db: services.db, clock, caller, origin: 'http://localhost' });
    }
  }
}
