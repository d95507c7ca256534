import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { startSession } from '../accounts/signIn.ts';
import { createGraph } from '../graph/createGraph.ts';
import type { Services } from '../Services.ts';
import { startServer, type RunningServer } from '../startServer.ts';
import { bareSqlOf } from './bareSql.ts';
import { fillCrowd, reader, type CrowdSize } from './fillCrowd.ts';
import { questions } from './queries.ts';

const full: CrowdSize = { users: 10_000, posts: 100_000, likes: 1_000_000, players: 20_000 };
const tenth: CrowdSize = { users: 1000, posts: 10_000, likes: 100_000, players: 2000 };
const WARM_UP_ROUNDS = 100;
const ROUNDS = 200;
const ROUNDS_IN_AROW = 10;

/** From the request to the text of the answer, without the token and the network. */
function askerOf(services: Services) {
  const answer = createGraph(services);
  const visit = { caller: { id: reader.id, anonymous: false, verified: true }, origin: 'http://localhost' };
  return async (body: string) => {
    const headers = { 'content-type': 'application/json' };
    const response = await answer(
      new Request('http://localhost/graphql', { method: 'POST', headers, body }),
      { ...visit, body: JSON.parse(body) },
    );
    return response.text();
  };
}

/** As the app asks: with the token, the socket, gzip, and the client's own work. */
function httpAskerOf({ url, services }: RunningServer) {
  services.accounts.create(undefined, reader.id);
  const { token } = startSession(services, reader.id);
  const headers = { 'content-type': 'application/json', authorization: `Bearer ${token}` };
  return async (body: string) => (await fetch(`${url}/graphql`, { method: 'POST', headers, body })).text();
}

/**
 * The contenders take turns, so that whatever else the machine does slows them alike. A turn is several
 * rounds: after a write by the server, the other connection first has to read its pages anew.
 */
async function timesOf(contenders: (() => unknown)[]) {
  const times = contenders.map((): number[] => []);
  for (let done = -WARM_UP_ROUNDS; done < ROUNDS; done += ROUNDS_IN_AROW) {
    for (const [index, contender] of contenders.entries()) {
      for (let round = 0; round < ROUNDS_IN_AROW; round++) {
        const start = performance.now();
        await contender();
        if (done >= 0) times[index]!.push(performance.now() - start);
      }
    }
  }
  return times.map((list) => {
    list.sort((a, b) => a - b);
    return { median: list[ROUNDS / 2]!, slowest: list.at(-1)! };
  });
}

async function crowdIn(dataFolder: string, size: CrowdSize): Promise<RunningServer> {
  console.log('Filling', size);
  const server = await startServer({ port: 0, dataFolder, seed: false, log: console.log });
  fillCrowd(server.services, size);
  return server;
}

const rounded = (value: number) => Number(value.toFixed(2));

const folder = await mkdtemp(join(tmpdir(), 'kovira-bench-'));
try {
  const small = await crowdIn(join(folder, 'tenth'), tenth);
  const large = await crowdIn(join(folder, 'full'), full);
  const [askSmall, askLarge, askByHttp] = [
    askerOf(small.services),
    askerOf(large.services),
    httpAskerOf(large),
  ];
  const table: Record<string, object> = {};
  for (const [name, body] of Object.entries(questions)) {
    const text = await askLarge(body);
    if (/^\{"errors"|^\{"data":\{"\w+":(\[\]|null)/.test(text)) throw new Error(`${name} answered ${text}`);
    if (!(await askByHttp(body)).startsWith('{"data"')) throw new Error(`${name} failed by HTTP`);
    using bare = await bareSqlOf(large.services, askLarge, body);
    const [answer, sql, atATenth, byHttp] = await timesOf([
      () => askLarge(body),
      bare.run,
      () => askSmall(body),
      () => askByHttp(body),
    ]);
    table[name] = {
      queries: bare.count,
      'answer ms': rounded(answer!.median),
      'bare SQL ms': rounded(sql!.median),
      'times bare': rounded(answer!.median / sql!.median),
      'times a tenth': rounded(answer!.median / atATenth!.median),
      'by HTTP ms': rounded(byHttp!.median),
      'slowest ms': rounded(byHttp!.slowest),
    };
  }
  console.table(table);
  console.log(`Medians of ${ROUNDS} rounds. Aims: under 3 times bare SQL, none over 50 ms, and the same`);
  console.log('time as with a tenth of the data.');
  for (const server of [small, large]) await server.close();
} finally {
  await rm(folder, { recursive: true, force: true });
}
