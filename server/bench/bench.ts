import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServices, type Services } from '../base/Services.ts';
import { createGraph } from '../graph/createGraph.ts';
import { bareSqlOf } from './bareSql.ts';
import { fillCrowd, reader, type CrowdSize } from './fillCrowd.ts';
import { questions } from './questions.ts';

const full: CrowdSize = { users: 10_000, posts: 100_000, likes: 1_000_000, players: 20_000 };
const tenth: CrowdSize = { users: 1000, posts: 10_000, likes: 100_000, players: 2000 };
const warmUpRounds = 100;
const rounds = 200;

/** From the request to the text of the answer, without the network. */
function askerOf(services: Services) {
  const answer = createGraph(services);
  const visit = { caller: { id: reader.id, anonymous: false, verified: true }, origin: 'http://localhost' };
  return async (body: string) => {
    const headers = { 'content-type': 'application/json' };
    const response = await answer(
      new Request('http://localhost/graphql', { method: 'POST', headers, body }),
      visit,
    );
    return response.text();
  };
}

/** The contenders take turns, so that whatever else the machine does slows them alike. */
async function timesOf(contenders: (() => unknown)[]) {
  const times = contenders.map((): number[] => []);
  for (let round = -warmUpRounds; round < rounds; round++) {
    for (const [index, contender] of contenders.entries()) {
      const start = performance.now();
      await contender();
      if (round >= 0) times[index]!.push(performance.now() - start);
    }
  }
  return times.map((list) => {
    list.sort((a, b) => a - b);
    return { median: list[rounds / 2]!, slowest: list.at(-1)! };
  });
}

function crowdIn(folder: string, size: CrowdSize): Services {
  console.log('Filling', size);
  const services = createServices(folder, console.log);
  fillCrowd(services, size);
  return services;
}

const rounded = (value: number) => Number(value.toFixed(2));

const folder = await mkdtemp(join(tmpdir(), 'kovira-bench-'));
try {
  const small = crowdIn(join(folder, 'tenth'), tenth);
  const large = crowdIn(join(folder, 'full'), full);
  const [askSmall, askLarge] = [askerOf(small), askerOf(large)];
  const table: Record<string, object> = {};
  for (const [name, body] of Object.entries(questions)) {
    const text = await askLarge(body);
    if (/^\{"errors"|^\{"data":\{"\w+":(\[\]|null)/.test(text)) throw new Error(`${name} answered ${text}`);
    using bare = await bareSqlOf(large, () => askLarge(body));
    const [answer, sql, atATenth] = await timesOf([() => askLarge(body), bare.run, () => askSmall(body)]);
    table[name] = {
      queries: bare.count,
      'answer ms': rounded(answer!.median),
      'bare SQL ms': rounded(sql!.median),
      'times bare': rounded(answer!.median / sql!.median),
      'slowest ms': rounded(answer!.slowest),
      'times a tenth': rounded(answer!.median / atATenth!.median),
    };
  }
  console.table(table);
  console.log(`Medians of ${rounds} rounds. Aims: under 3 times bare SQL, none over 50 ms, and the same`);
  console.log('time as with a tenth of the data.');
  for (const { db } of [small, large]) db.close();
} finally {
  await rm(folder, { recursive: true, force: true });
}
