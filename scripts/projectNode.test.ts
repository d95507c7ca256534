import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

import { root } from './processes.ts';

const read = (file: string) => JSON.parse(readFileSync(join(root, file), 'utf8'));

test("the project's Node has a version that exists for every system: else `npm ci` fails for everybody", () => {
  const { optionalDependencies } = read('package.json');
  // npm leaves a package out of the lock file without a word if it lacks this version.
  const locked = Object.keys(optionalDependencies).map((name) => [
    name,
    read('package-lock.json').packages[`node_modules/${name}`]?.version,
  ]);
  expect(Object.fromEntries(locked)).toEqual(optionalDependencies);
});
