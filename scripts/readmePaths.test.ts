import { existsSync, globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

import { root } from './processes.ts';

test('every file that a map for developers names is there', () => {
  const maps = globSync(['CONTRIBUTING.md', '{app,server,tests}/**/README.md'], { cwd: root });
  const missing = maps.flatMap((map) => {
    const text = readFileSync(join(root, map), 'utf8');
    const paths = [...text.matchAll(/`(?:\w+\/)+\w+\.\w+`/g)].map(([path]) => path.slice(1, -1));
    const places = [dirname(map), 'app', '.'].map((place) => join(root, place));
    return paths
      .filter((path) => !places.some((place) => existsSync(join(place, path))))
      .map((path) => `${map}: ${path}`);
  });
  expect(missing).toEqual([]);
});
