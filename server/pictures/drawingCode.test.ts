import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

import { drawingCode } from './drawingCode.ts';

test.each([
  'server/pictures/drawing/svg.ts',
  'server/base/Random.ts',
  'app/game/clubs/leagues.ts',
  'app/squad/pitch/pitchLayout.ts',
  'app/assets/images/logo.svg',
])('a change of %s makes new pictures', (file) => {
  const source = readFileSync(join(import.meta.dirname, '../..', file), 'utf8');
  expect(drawingCode().includes(source)).toBe(true);
});
