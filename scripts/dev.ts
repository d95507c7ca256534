// npm run dev: the app reloads and the local server restarts whenever one of their files is saved.
import { createServer } from 'node:net';

import { expoOffline, startNode, stopAll, tools } from './processes.ts';

/**
 * Any error while listening counts as taken. A free port is reported only after the probe has
 * closed, so that it can be used at once.
 */
function isFree(port: number): Promise<boolean> {
  return new Promise((resolve) => {
    const probe = createServer().on('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });
}

async function freePort(port: number): Promise<number> {
  if (await isFree(port)) return port;
  console.log(`Port ${port} is taken, trying ${port + 1}.`);
  return freePort(port + 1);
}

/**
 * Both ports must be known before either process starts, because each is told the other's.
 */
const serverPort = await freePort(Number(process.env.PORT ?? 4000));
const appPort = await freePort(8081);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stopAll(0));

const server = startNode(
  ['--watch', '--watch-preserve-output', 'server/main.ts'],
  { PORT: String(serverPort), KOVIRA_APP_URL: `http://localhost:${appPort}` },
  ['ignore', 'inherit', 'inherit'],
);
const bundler = startNode(
  [tools.expo, 'start', '--web', '--port', String(appPort)],
  { ...expoOffline, BROWSER: 'none', EXPO_PUBLIC_SERVER_PORT: String(serverPort) },
  'inherit',
);
// When one process ends, the other is stopped too. A process ended by a signal has no code and
// counts as 1.
for (const child of [server, bundler]) child.on('exit', (code) => stopAll(code ?? 1));
