import { createHash } from 'node:crypto';

import type { Fault } from './Faults.ts';

const MAX_DELAY = 3000;
const probabilities = {
  mutations: { lost: 0.25, refused: 0.1 },
  /** Lower, because most flows can't go on after a screen has failed to load. */
  queries: { lost: 0.03, refused: 0 },
};

const mutations = /^(PUT|POST \/(graphql mutation|mail|records\/(write|merge|remove|swap)))/;

export type RandomFault = (request: Request, body: string) => Omit<Fault, 'path'> | undefined;

/**
 * Simulates an unreliable network: responses are late or lost, and so are some requests. The same seed gives
 * the same faults, in whatever order the requests arrive: each depends on the operation and on how often it
 * was sent before.
 */
export function flakyNetwork(seed: string): RandomFault {
  const timesSent = new Map<string, number>();
  const random = (text: string) =>
    createHash('sha1').update(`${seed} ${text}`).digest().readUInt32BE() / 2 ** 32;

  return ({ method, url, headers }, body) => {
    const { pathname } = new URL(url);
    // Requests of the test itself always arrive.
    if (!headers.get('user-agent')?.startsWith('Mozilla')) return undefined;
    if (!/^\/(graphql|records|mail|files|links)\b/.test(pathname)) return undefined;
    if (method !== 'POST' && method !== 'PUT') return undefined;
    const name = `${method} ${method === 'PUT' ? '' : pathname} ${/(query|mutation) \w+/.exec(body)?.[0] ?? ''}`;
    const times = (timesSent.get(name) ?? 0) + 1;
    timesSent.set(name, times);
    const { lost, refused } = probabilities[mutations.test(name) ? 'mutations' : 'queries'];
    const fate = random(`fate ${name} ${times}`);
    const lateness = random(`delay ${name} ${times}`);
    return {
      lost: fate < lost,
      refused: fate >= lost && fate < lost + refused,
      late: lateness < 0.5 ? 0 : (lateness - 0.5) * 2 * MAX_DELAY,
    };
  };
}
