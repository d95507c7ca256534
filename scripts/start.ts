// npm start, npm run gallery: builds for the browser and serves the build from the local server.
import { buildFolder, buildWeb, isBuilt } from './build.ts';
import { startNode, stopAll } from './processes.ts';

const entry = process.argv[2] === 'gallery' ? 'gallery' : 'app';
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stopAll(0));

if (!isBuilt(entry)) {
  process.stdout.write(`Building the ${entry} for the browser (about half a minute the first time)`);
  const ticks = setInterval(() => process.stdout.write('.'), 2000);
  const { ok, output } = await buildWeb(entry);
  clearInterval(ticks);
  console.log();
  if (!ok) {
    console.error(`${output}\nThe ${entry} could not be built.`);
    stopAll(1);
  }
}

console.log('Starting the local server...');
startNode(['server/main.ts'], { KOVIRA_WEB: buildFolder(entry) }, 'inherit').on('exit', (code) =>
  stopAll(code ?? 1),
);
