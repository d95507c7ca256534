import { type ChildProcess, spawn, type StdioOptions } from 'node:child_process';
import { join } from 'node:path';

export const root = join(import.meta.dirname, '..');

/** The command-line tools as JavaScript files. Node runs them on every system without a shell. */
export const tools = {
  expo: 'node_modules/expo/bin/cli',
  oxlint: 'node_modules/oxlint/bin/oxlint',
  prettier: 'node_modules/prettier/bin/prettier.cjs',
  tsc: 'node_modules/typescript/bin/tsc',
  vitest: 'node_modules/vitest/vitest.mjs',
};

export const expoOffline = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const running = new Set<ChildProcess>();

export function startNode(args: string[], env: Record<string, string>, stdio: StdioOptions): ChildProcess {
  const child = spawn('node', args, { cwd: root, env: { ...process.env, ...env }, stdio });
  running.add(child);
  child.on('exit', () => running.delete(child));
  return child;
}

export interface Outcome {
  ok: boolean;
  output: string;
}

/** Runs a script and returns its output at the end, so that the lines of parallel steps don't mix. */
export function runNode(args: string[], env: Record<string, string> = {}): Promise<Outcome> {
  const child = startNode(args, env, ['ignore', 'pipe', 'pipe']);
  let output = '';
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text) => (output += text));
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** Stops this process and all the processes that it started. */
export function stopAll(exitCode: number): never {
  for (const child of running) child.kill();
  process.exit(exitCode);
}
