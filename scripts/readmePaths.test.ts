import { existsSync, globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

import { root } from './processes.ts';

test('every path in a README or in CONTRIBUTING exists', () => {
  const guides = globSync(['CONTRIBUTING.md', '{app,server,tests}/**/README.md'], { cwd: root });
  const missing = guides.flatMap((guide) => {
    const text = readFileSync(join(root, guide), 'utf8');
    const paths = [...text.matchAll(/`(?:\w+\/)+\w+\.\w+`/g)].map(([path]) => path.slice(1, -1));
    const folders = [dirname(guide), 'app', '.'].map((folder) => join(root, folder));
    return paths
      .filter((path) => !folders.some((folder) => existsSync(join(folder, path))))
      .map((path) => `${guide}: ${path}`);
  });
  expect(missing).toEqual([]);
});
