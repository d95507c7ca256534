import { Random } from '../../base/Random.ts';
import { darker, isLight } from '../drawing/colours.ts';
import { Defs, stop } from '../drawing/Defs.ts';
import { emblem } from '../drawing/emblem.ts';
import { around, box, fill, group, oval, polygon, repeat, type Drawing } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { kitNumberOf, kits, type KitPattern } from '../people/kits.ts';
import { pictureSizes } from '../pictureUrls.ts';

// prettier-ignore
const emblems = [
  'lion', 'eagle-emblem', 'wolf-head', 'bear-head', 'bull', 'horse-head', 'stag-head', 'boar', 'tiger-head',
  'fox-head', 'dragon-head', 'castle', 'anchor', 'imperial-crown', 'oak', 'swan', 'raven', 'owl', 'bee', 'trident',
  'ram-profile', 'unicorn', 'griffin-symbol', 'white-tower', 'wheat', 'mountains', 'ship-wheel',
  'torch', 'spartan-helmet', 'heraldic-sun', 'flame', 'oak-leaf', 'hawk-emblem', 'lighthouse', 'dolphin', 'windmill',
];

const shields = [
  'M22 14H234V122C234 192 178 232 128 252C78 232 22 192 22 122Z',
  'M128 4C160 22 198 26 234 18C246 122 224 204 128 252C32 204 10 122 22 18C58 26 96 22 128 4Z',
  oval(128, 128, 122),
  'M128 3L238 62V194L128 253L18 194V62Z',
  'M14 30Q78 36 128 4Q178 36 242 30L236 130Q220 214 128 252Q36 214 20 130Z',
  'M36 12H220Q232 12 232 24V190L128 252L24 190V24Q24 12 36 12Z',
];

const fields: Record<KitPattern, string> = {
  plain: '',
  stripes: repeat(5, (index) => box(11 + index * 52, 0, 26, 256)),
  pinstripes: repeat(8, (index) =>
    polygon([[128, 150], around([128, 150], 220, index / 8), around([128, 150], 220, (index + 0.5) / 8)]),
  ),
  hoops: repeat(4, (index) => box(0, 50 + index * 52, 256, 26)),
  halves: box(128, 0, 128, 256),
  sash: 'M-10 60L40 10L270 240L220 290Z',
  sleeves: box(128, 0, 128, 150) + box(0, 150, 128, 106),
  chevron: 'M0 210L128 110L256 210V256L128 158L0 256Z',
};

const NIGHT = '#0b1020';

const shrunk = (share: number, markup: string) =>
  group({ transform: `translate(128 128) scale(${share}) translate(-128 -128)` }, markup);

/** Random and without the club's name, so that nobody can mistake it for a real club's crest. */
export function drawCrest(club: string): Drawing {
  const random = new Random(`crest ${club}`);
  const { main, second, pattern } = kits[kitNumberOf(club)]!;
  const defs = new Defs();
  const shield = random.pick(shields);
  const rim = random.chance(0.4) ? '#e8c15a' : second;
  const dark = isLight(main) ? second : main;
  const dated = random.chance(0.55);
  const [middle, size] = dated ? [152, 132] : [126, 164];
  const [ink, inkRim] = isLight(main) && !isLight(second) ? [second, main] : ['#ffffff', NIGHT];
  const chief =
    fill(box(0, 0, 256, 76), darker(dark, isLight(dark) ? 0.6 : 0.3)) +
    fill(box(0, 74, 256, 6), rim) +
    text(String(random.int(1871, 1948)), [128, 66], { size: 36, fill: '#ffffff', spacing: 0.1 });
  const field = defs.clip(
    shield,
    fill(box(0, 0, 256, 256), main),
    fill(fields[pattern], second),
    fill(oval(128, middle, size * 0.56), main),
    dated ? chief : '',
    emblem(random.pick(emblems), [128, middle], size, ink, { colour: inkRim, width: 4 }),
  );
  const gloss = defs.linear(
    [40, 0],
    [190, 256],
    [stop('#ffffff', 0.3), stop('#ffffff', 0), stop('#000000', 0.25)],
  );
  return defs.finish(
    pictureSizes.badge,
    fill(shield, NIGHT),
    shrunk(0.968, fill(shield, rim)),
    shrunk(0.88, fill(shield, NIGHT)),
    shrunk(0.855, field),
    fill(shield, gloss),
  );
}
