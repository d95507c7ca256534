import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { startSession } from '../accounts/signIn.ts';
import { createGraph } from '../graph/createGraph.ts';
import type { Services } from '../Services.ts';
import { startServer, type RunningServer } from '../startServer.ts';
import { bareSqlOf } from './bareSql.ts';
import { fillCrowd, reader, type CrowdSize } from './fillCrowd.ts';
import { queries } from './queries.ts';

const full: CrowdSize = { users: 10_000, posts: 100_000, likes: 1_000_000, players: 20_000 };
const tenth: CrowdSize = { users: 1000, posts: 10_000, likes: 100_000, players: 2000 };
const WARM_UP_ROUNDS = 100;
const ROUNDS = 200;
const ROUNDS_IN_A_ROW = 10;

/** Returns a client that calls the GraphQL handler directly, without token checks and network. */
function directClient(services: Services) {
  const handle = createGraph(services);
  const visit = { caller: { id: reader.id, anonymous: false, verified: true }, origin: 'http://localhost' };
  return async (body: string) => {
    const headers = { 'content-type': 'application/json' };
    const response = await handle(
      new Request('http://localhost/graphql', { method: 'POST', headers, body }),
      { ...visit, body: JSON.parse(body) },
    );
    return response.text();
  };
}

/** Returns a client that sends real HTTP requests, as the app does: with a token, a socket and gzip. */
function httpClient({ url, services }: RunningServer) {
  services.accounts.create(undefined, reader.id);
  const { token } = startSession(services, reader.id);
  const headers = { 'content-type': 'application/json', authorization: `Bearer ${token}` };
  return async (body: string) => (await fetch(`${url}/graphql`, { method: 'POST', headers, body })).text();
}

/**
 * Alternates between the contenders, so that other load on the machine slows all of them equally. Each runs
 * several rounds in a row: after the server has written, the other connection first has to reload its pages.
 */
async function timesOf(contenders: (() => unknown)[]) {
  const times = contenders.map((): number[] => []);
  for (let done = -WARM_UP_ROUNDS; done < ROUNDS; done += ROUNDS_IN_A_ROW) {
    for (const [index, contender] of contenders.entries()) {
      for (let round = 0; round < ROUNDS_IN_A_ROW; round++) {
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
  const [sendToSmall, sendToLarge, sendByHttp] = [
    directClient(small.services),
    directClient(large.services),
    httpClient(large),
  ];
  const table: Record<string, object> = {};
  for (const [name, body] of Object.entries(queries)) {
    const text = await sendToLarge(body);
    if (/^\{"errors"|^\{"data":\{"\w+":(\[\]|null)/.test(text)) throw new Error(`${name} returned ${text}`);
    if (!(await sendByHttp(body)).startsWith('{"data"')) throw new Error(`${name} failed by HTTP`);
    using bare = await bareSqlOf(large.services, sendToLarge, body);
    const [response, sql, atATenth, byHttp] = await timesOf([
      () => sendToLarge(body),
      bare.run,
      () => sendToSmall(body),
      () => sendByHttp(body),
    ]);
    table[name] = {
      queries: bare.count,
      'response ms': rounded(response!.median),
      'bare SQL ms': rounded(sql!.median),
      'times bare': rounded(response!.median / sql!.median),
      'times a tenth': rounded(response!.median / atATenth!.median),
      'by HTTP ms': rounded(byHttp!.median),
      'slowest ms': rounded(byHttp!.slowest),
    };
  }
  console.table(table);
  console.log(`Medians of ${ROUNDS} rounds. Goals: under 3 times bare SQL, never over 50 ms, and as fast as`);
  console.log('with a tenth of the data.');
  for (const server of [small, large]) await server.close();
} finally {
  await rm(folder, { recursive: true, force: true });
}
