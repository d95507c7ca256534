import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { tag, type Drawing } from './svg.ts';

export function parseSvg(svg: string): Drawing {
  const [, viewBox, content] = /<svg[^>]*viewBox="([^"]+)"[^>]*>(.*)<\/svg>/s.exec(svg)!;
  const [width, height] = viewBox!.split(' ').slice(2).map(Number) as [number, number];
  return { width, height, body: tag('svg', { viewBox, width, height }, content!) };
}

export const drawLogo = () =>
  parseSvg(readFileSync(join(import.meta.dirname, '../../../app/assets/images/logo.svg'), 'utf8'));
