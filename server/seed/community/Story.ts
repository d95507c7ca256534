import { Clock } from '../../base/Clock.ts';
import type { Random } from '../../base/Random.ts';
import type { Context } from '../../graph/Context.ts';
import { DAY } from '../../base/durations.ts';
import type { Services } from '../../Services.ts';
import { turnPeriods } from '../../standings/updateStandings.ts';
import type { Person } from './people.ts';

interface Action {
  time: number;
  person: Person;
  act: (context: Context) => void;
}

/**
 * The community's past. Actions are added in any order. `play` then runs them by time, with the same code
 * that serves requests. So counts, standings, awards and activity are as after real use.
 */
export class Story {
  readonly services: Services;
  readonly random: Random;
  readonly now: number;
  readonly #actions: Action[] = [];
  readonly #decks = new Map<readonly unknown[], unknown[]>();

  constructor(services: Services, random: Random) {
    this.services = services;
    this.random = random;
    this.now = services.clock.now();
  }

  /** Adds an action. Returns a function for later actions that returns this one's result. */
  at<Result>(time: number, person: Person, act: (context: Context) => Result): () => Result {
    let result: Result;
    this.#actions.push({ time, person, act: (context) => (result = act(context)) });
    return () => result;
  }

  /** A random time between `time` and now: mostly soon after it, and at most two days later. */
  soonAfter(time: number): number {
    const share = 0.005 + 0.99 * this.random.next() ** 3;
    return time + Math.floor(share * Math.min(this.now - time, 2 * DAY));
  }

  /** A random item, like a card from a shuffled deck: no item is repeated before all were drawn. */
  draw<Item>(items: readonly Item[]): Item {
    if (!this.#decks.get(items)?.length) this.#decks.set(items, this.random.sample(items, items.length));
    return this.#decks.get(items)!.pop() as Item;
  }

  /** A random item. The first ones are the most likely. */
  favourite<Item>(items: readonly Item[]): Item {
    return items[Math.floor(this.random.next() ** 2 * items.length)]!;
  }

  play(): void {
    const { services } = this;
    const clock = new Clock();
    let today: number | undefined;
    for (const { time, person, act } of this.#actions.sort((a, b) => a.time - b.time)) {
      if (today !== Math.floor(time / DAY)) turnPeriods(services.db, time);
      today = Math.floor(time / DAY);
      clock.set(time);
      const caller = { id: person.id, anonymous: false, verified: true };
      act({ services, db: services.db, clock, caller, origin: 'http://localhost' });
    }
  }
}
