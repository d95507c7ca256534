import { crestOf, flagOf, leagueBadgeOf } from '../badges/badgesById.ts';
import { Defs } from '../drawing/Defs.ts';
import { box, fill, place, roundedBox, type Drawing } from '../drawing/svg.ts';
import { chemistryGlyphs } from '../icons/chemistryGlyphs.ts';
import { drawGlyph } from '../icons/glyph.ts';
import type { GroupKey } from '../pictureUrls.ts';
import { drawBackground } from '../scenes/backgrounds.ts';
import { drawSticker } from './stickers.ts';

const samples: Record<GroupKey, () => Drawing[]> = {
  nations: () => ['54', '18', '163', '133'].map((id) => flagOf(id)!()),
  leagues: () => ['13', '19', '53', '10'].map((id) => leagueBadgeOf(id)!()),
  clubs: () => ['1', '9', '1876', '101151'].map((id) => crestOf(id)!()),
  chemistry: () => ['hunter', 'anchor', 'hawk', 'engine'].map((key) => drawGlyph(chemistryGlyphs[key]!)),
  backgrounds: () => [0, 1, 2, 5].map((number) => drawBackground(number, { width: 1080, height: 1080 })),
  stickers: () => (['goal', 'trophy', 'fire', 'mvp'] as const).map(drawSticker),
};

/** A tile with four samples of the group. */
export function drawGroupCover(key: GroupKey): Drawing {
  const defs = new Defs();
  const cells = samples[key]().map((sample, index) => {
    const [left, top] = [32 + (index % 2) * 176, 32 + Math.floor(index / 2) * 176];
    const margin = (144 - (144 * sample.height) / sample.width) / 2;
    return defs.clip(roundedBox(left, top, 144, 144, 14), place(sample, [left, top + margin], 144));
  });
  const tile = fill(box(0, 0, 384, 384), defs.linear([0, 0], [384, 384], ['#33296b', '#13111f']));
  return defs.finish({ width: 384, height: 384 }, tile, ...cells);
}
