import * as flagFiles from 'country-flag-icons/string/3x2';

import type { Nation } from '../../../app/game/clubs/nations.ts';
import { Defs, stop } from '../drawing/Defs.ts';
import { emblem } from '../drawing/emblem.ts';
import { box, fill, group, place, roundedBox, stroke, type Drawing } from '../drawing/svg.ts';
import { parseSvg } from '../drawing/svgFile.ts';
import { pictureSizes } from '../pictureUrls.ts';

const flagsByCode = new Map(Object.entries(flagFiles));

/** The flag without its frame, 240 by 160. */
function cloth({ flagCode }: Nation): string {
  const svg = flagCode && flagsByCode.get(flagCode.replace('-', '_'));
  if (svg) return place(parseSvg(svg), [0, 0], 240);
  return fill(box(0, 0, 240, 160), '#1d4fa8') + emblem('wireframe-globe', [120, 80], 120, '#ffffff');
}

function folds(defs: Defs): string {
  const [light, shade] = [stop('#ffffff', 0.22), stop('#000000', 0.2)] as const;
  return fill(box(0, 0, 240, 160), defs.linear([0, 0], [240, 50], [shade, light, shade, light, shade]));
}

export function drawFlag(nation: Nation): Drawing {
  const defs = new Defs();
  const outline = roundedBox(0, 0, 240, 160, 12);
  // The rim makes white flags visible on light cards.
  return defs.finish(
    pictureSizes.flag,
    defs.clip(outline, cloth(nation), stroke(outline, '#000000', 6, 0.22)),
  );
}

/** Has a margin, since in seasons 11 and 12 the flag's box overlaps the card's frame. */
export function drawWavingFlag(nation: Nation): Drawing {
  const defs = new Defs();
  const outline = 'M0 14C70 -22 150 40 240 4V146C150 182 70 120 0 156Z';
  const flag = defs.clip(outline, cloth(nation), folds(defs)) + stroke(outline, '#000000', 3, 0.3);
  return defs.finish({ width: 320, height: 320 }, group({ transform: 'translate(46 76)' }, flag));
}

/** In season 10 the flag is visible through the card, behind the player, in a box of 7 by 6. */
export function drawBackdropFlag(nation: Nation): Drawing {
  const defs = new Defs();
  const stretched = group({ transform: `scale(${560 / 240} 3)` }, cloth(nation), folds(defs));
  return defs.finish({ width: 560, height: 480 }, stretched);
}
