import { startFailure } from './startFailure.ts';

const { PORT, KOVIRA_HOST, KOVIRA_DATA, KOVIRA_WEB, KOVIRA_APP_URL } = process.env;

const port = Number(PORT || 4000);
if (!Number.isInteger(port) || port < 0 || port > 65535) {
  console.error(`PORT must be a number from 0 to 65535, not "${PORT}".`);
  process.exit(1);
}

const dataFolder = KOVIRA_DATA || 'data';
function fail(error: Error): never {
  const message = startFailure(error, dataFolder);
  if (!message) throw error;
  console.error(message);
  process.exit(1);
}

// Not at the top: the import fails on processors that can't draw pictures.
const { startServer } = await import('./startServer.ts').catch(fail);
const server = await startServer({
  port,
  host: KOVIRA_HOST || undefined,
  dataFolder,
  webFolder: KOVIRA_WEB || undefined,
  appUrl: KOVIRA_APP_URL || undefined,
  seed: true,
  log: console.log,
}).catch(fail);

let closing: Promise<never> | undefined;
// 'disconnect': the script that started this process has ended, so nothing else would end the server.
for (const event of ['SIGINT', 'SIGTERM', 'disconnect']) {
  process.on(event, () => (closing ??= server.close().then(() => process.exit())));
}

console.log(`Kovira is ready at ${KOVIRA_APP_URL || server.url}`);
process.send?.({ url: server.url });
