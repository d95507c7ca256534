import { exec, execFile } from 'node:child_process';
import { randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, onTestFinished, test, vi } from 'vitest';

import { root } from './processes.ts';

// Each test runs npm several times.
vi.setConfig({ testTimeout: 240_000 });

/** Makes a project with one program for this system. The test answers each download of it. */
async function freshClone(download: (response: ServerResponse, archive: Buffer) => void) {
  const folder = mkdtempSync(join(tmpdir(), 'kovira install-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const path = (name: string) => join(folder, name);
  const write = (name: string, content: object) => writeFileSync(path(name), JSON.stringify(content));

  const version = '1.0.0';
  write('package.json', { name: 'tool', version });
  const program = randomBytes(1_000_000);
  writeFileSync(path('program.zip'), program);
  await promisify(exec)('npm pack', { cwd: folder });
  rmSync(path('program.zip'));
  const archive = readFileSync(path('tool-1.0.0.tgz'));

  const optionalDependencies = { tool: version };
  const tool = { version, optional: true, os: [process.platform], cpu: [process.arch] };
  write('package.json', { optionalDependencies });
  write('package-lock.json', {
    lockfileVersion: 3,
    packages: { '': { optionalDependencies }, 'node_modules/tool': tool },
  });
  cpSync(join(root, 'scripts/run.mjs'), path('scripts/run.mjs'));

  const registry = createServer(({ url, headers }, response) => {
    const dist = { tarball: `http://${headers.host}/tool.tgz` };
    if (url === '/tool') response.end(JSON.stringify({ versions: { [version]: { version, dist } } }));
    else download(response, archive);
  }).listen(0, 'localhost');
  onTestFinished(() => void registry.close());
  await once(registry, 'listening');
  const env = {
    ...process.env,
    npm_config_registry: `http://localhost:${(registry.address() as AddressInfo).port}`,
    npm_config_cache: path('cache'),
    npm_config_fetch_retries: '0',
    npm_config_update_notifier: 'false',
    npm_config_noproxy: 'localhost',
  };
  return {
    start: () => promisify(execFile)('node', ['scripts/run.mjs', '--version'], { cwd: folder, env }),
    isComplete: () =>
      existsSync(path('node_modules/tool/program.zip')) &&
      readFileSync(path('node_modules/tool/program.zip')).equals(program),
  };
}

test('two commands at once install the packages once, and repeat a download that broke off', async () => {
  let downloads = 0;
  const { start, isComplete } = await freshClone((response, archive) => {
    if (downloads++ === 0) response.destroy();
    else response.end(archive);
  });
  const outputs = await Promise.all([start(), start()]);
  expect(outputs.filter(({ stdout }) => stdout.includes('Installing packages'))).toHaveLength(1);
  expect(isComplete()).toBe(true);
});

test('a start fails while a program for this system cannot be downloaded', async () => {
  let isOnline = false;
  const { start, isComplete } = await freshClone((response, archive) => {
    if (isOnline) response.end(archive);
    else response.destroy();
  });
  await expect(start()).rejects.toThrow(/could not be downloaded.*node_modules.tool/s);
  isOnline = true;
  await start();
  expect(isComplete()).toBe(true);
});

test('a start repairs the packages that a killed installation has unpacked only in part', async () => {
  const { promise: isHalfLoaded, resolve } = Promise.withResolvers<void>();
  let downloads = 0;
  const { start, isComplete } = await freshClone((response, archive) => {
    if (downloads++ === 0) response.write(archive.subarray(0, archive.length / 2), () => resolve());
    else response.end(archive);
  });
  const killed = start();
  await isHalfLoaded;
  killed.child.kill('SIGKILL');
  await expect(killed).rejects.toThrow();
  expect(isComplete()).toBe(false);
  await start();
  expect(isComplete()).toBe(true);
});
