import { Random } from '../../base/Random.ts';
import { paintField } from '../cards/cardLayers.ts';
import { metal } from '../cards/cardFrame.ts';
import { looks, type Look } from '../cards/looks.ts';
import { Defs, stop } from '../drawing/Defs.ts';
import { emblem } from '../drawing/emblem.ts';
import { box, fill, group, oval, repeat, stroke, type Drawing } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { pictureSizes, type PackKey } from '../pictureUrls.ts';

const packs: Record<PackKey, { title: string; look: Look; sign: string }> = {
  bronze: { title: 'BRONZE', look: looks.bronzeRare, sign: 'soccer-ball' },
  silver: { title: 'SILVER', look: looks.silverRare, sign: 'soccer-ball' },
  gold: { title: 'GOLD', look: looks.goldRare, sign: 'soccer-ball' },
  rare_gold: { title: 'RARE GOLD', look: looks.blackGold, sign: 'star-formation' },
  special: { title: 'SPECIAL', look: looks.prism, sign: 'crown' },
  icon: { title: 'ICON', look: looks.ivory, sign: 'laurel-crown' },
};

/** A foil pouch, 644 by 960 like the cards' motifs. */
function pouch(defs: Defs, key: PackKey): string {
  const { title, look, sign } = packs[key];
  const teeth = (way: number) => repeat(23, () => `l${14 * way} ${-12 * way}l${14 * way} ${12 * way}`);
  const outline = `M0 12${teeth(1)}V90Q622 130 626 480Q622 830 644 870V948${teeth(-1)}V870Q22 830 18 480Q22 130 0 90Z`;
  const foil = metal(defs, look.frame, [0, 0], [644, 120]);
  const seam = (top: number) =>
    fill(box(0, top, 644, 86), foil) +
    stroke(
      repeat(46, (index) => `M${7 + index * 14} ${top}v84`),
      look.frame[0],
      3,
      0.35,
    );
  const bulge = defs.linear(
    [18, 0],
    [626, 0],
    [
      stop('#000000', 0.45),
      stop('#ffffff', 0.3, 0.1),
      stop('#ffffff', 0, 0.24),
      stop('#000000', 0, 0.8),
      stop('#000000', 0.5),
    ],
  );
  const field = { defs, look, random: new Random(key), width: 644, height: 960, focus: [322, 390] as const };
  return defs.clip(
    outline,
    paintField(field, 'crystals'),
    fill(oval(322, 390, 172), foil),
    fill(oval(322, 390, 154), look.panel[0]),
    stroke(oval(322, 390, 172) + oval(322, 390, 154), look.frame[0], 4),
    emblem(sign, [322, 390], 236, look.ink),
    fill('M0 664L644 624V794L0 834Z', foil),
    fill('M0 674L644 634V784L0 824Z', look.panel[0]),
    group(
      { transform: 'rotate(-3.5 322 730)' },
      text(title, [322, 768], { size: 112, fill: look.ink, font: 'poster', maxWidth: 520 }),
    ),
    text('KOVIRA', [322, 168], { size: 48, fill: look.topInk, spacing: 0.4 }),
    seam(0),
    seam(874),
    fill(box(0, 0, 644, 960), bulge),
    stroke(outline, look.frame[0], 6),
  );
}

export function drawPack(key: PackKey): Drawing {
  const defs = new Defs();
  return defs.finish(
    pictureSizes.pack,
    group({ transform: 'translate(88.5 6) scale(0.52)' }, pouch(defs, key)),
  );
}
