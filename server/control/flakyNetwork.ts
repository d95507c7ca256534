import { createHash } from 'node:crypto';

import type { Fault } from './Faults.ts';

const MAX_DELAY = 3000;
const shares = {
  /** Of requests that change something. */
  changes: { lost: 0.25, refused: 0.1 },
  /** Of the others. A screen that has failed to load stops most flows. */
  questions: { lost: 0.03, refused: 0 },
};

const changes = /^(PUT|POST \/(graphql mutation|mail|records\/(write|merge|remove|swap)))/;

export type RandomFault = (request: Request, body: string) => Omit<Fault, 'path'> | undefined;

/**
 * Answers come late, get lost, or the request itself does. For one seed that is always the same: it hangs on what is
 * asked and how often that was asked before, not on the order in which requests come.
 */
export function flakyNetwork(seed: string): RandomFault {
  const timesAsked = new Map<string, number>();
  const roll = (text: string) =>
    createHash('sha1').update(`${seed} ${text}`).digest().readUInt32BE() / 2 ** 32;

  return ({ method, url, headers }, body) => {
    const { pathname } = new URL(url);
    // What a test itself asks of the server has a good line.
    if (!headers.get('user-agent')?.startsWith('Mozilla')) return undefined;
    if (!/^\/(graphql|records|mail|files|links)\b/.test(pathname)) return undefined;
    if (method !== 'POST' && method !== 'PUT') return undefined;
    const name = `${method} ${method === 'PUT' ? '' : pathname} ${/(query|mutation) \w+/.exec(body)?.[0] ?? ''}`;
    const times = (timesAsked.get(name) ?? 0) + 1;
    timesAsked.set(name, times);
    const { lost, refused } = shares[changes.test(name) ? 'changes' : 'questions'];
    const luck = roll(`fate ${name} ${times}`);
    const lateness = roll(`delay ${name} ${times}`);
    return {
      lost: luck < lost,
      refused: luck >= lost && luck < lost + refused,
      late: lateness < 0.5 ? 0 : (lateness - 0.5) * 2 * MAX_DELAY,
    };
  };
}
