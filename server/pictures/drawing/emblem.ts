import { createRequire } from 'node:module';
import type { IconifyJSON } from '@iconify-json/game-icons';

import { group, round, type Point } from './svg.ts';

let collection: IconifyJSON | undefined;

/** A shape from game-icons.net, centred at the point. The licence, CC BY 3.0, needs a credit in the app. */
export function emblem(
  name: string,
  [x, y]: Point,
  size: number,
  paint: string,
  rim?: { colour: string; width: number },
): string {
  // Six megabytes, so they are read when first needed, not at every start.
  collection ??= createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as IconifyJSON;
  const scale = size / 512;
  const shape = collection.icons[name]!.body.replaceAll('currentColor', paint);
  return group(
    { transform: `translate(${round(x - size / 2)} ${round(y - size / 2)}) scale(${scale})` },
    rim
      ? group({ stroke: rim.colour, strokeWidth: (2 * rim.width) / scale, strokeLinejoin: 'round' }, shape)
      : '',
    shape,
  );
}
