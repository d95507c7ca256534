import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

import { modelFinder } from '../../app/platform/cutOut/modelFinder.ts';
import { readModel } from './readModel.ts';

const SIDE = 256;
const PART = SIDE / 8;

test('the exported model for objects returns the same mask as the trained one', async () => {
  // A disc in front of a wall. `training/export.py` creates the same picture.
  const rgb = Uint8Array.from({ length: SIDE * SIDE * 3 }, (_, at) => {
    const [across, down, channel] = [Math.floor(at / 3) % SIDE, Math.floor(at / 3 / SIDE), at % 3];
    const isInside = (across - 120) ** 2 + (down - 150) ** 2 < 60 ** 2;
    return isInside ? 220 - 60 * channel : 60 + 20 * channel + Math.floor(across / 8);
  });
  const { values } = (await modelFinder(await readModel('models/thing')))(rgb);
  const trained: number[] = JSON.parse(
    readFileSync(`${import.meta.dirname}/models/thing/sample.json`, 'utf8'),
  );
  expect(Math.max(...trained)).toBeGreaterThan(0.9);
  for (const [part, expected] of trained.entries()) {
    const [left, top] = [(part % 8) * PART, Math.floor(part / 8) * PART];
    let sum = 0;
    for (let at = 0; at < PART * PART; at++)
      sum += values[(top + Math.floor(at / PART)) * SIDE + left + (at % PART)]!;
    expect(sum / PART ** 2, `part ${part}`).toBeCloseTo(expected, 1);
  }
});
