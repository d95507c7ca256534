import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

import { root } from './processes.ts';

const read = (file: string) => JSON.parse(readFileSync(join(root, file), 'utf8'));

test("the version of the project's Node exists for every system (if not, `npm ci` fails everywhere)", () => {
  const { optionalDependencies } = read('package.json');
  // If a package doesn't have this version, npm silently leaves it out of the lock file.
  const locked = Object.keys(optionalDependencies).map((name) => [
    name,
    read('package-lock.json').packages[`node_modules/${name}`]?.version,
  ]);
  expect(Object.fromEntries(locked)).toEqual(optionalDependencies);
});
