import { ICON_LEAGUE_ID } from '../../../app/game/players/cardFacts.ts';
import { Random } from '../../base/Random.ts';
import { metal } from '../cards/cardFrame.ts';
import { looks, type Look } from '../cards/looks.ts';
import { darker, lighter } from '../drawing/colours.ts';
import { Defs } from '../drawing/Defs.ts';
import { emblem } from '../drawing/emblem.ts';
import { fill, oval, roundedBox, star, stroke, type Drawing } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { pictureSizes } from '../pictureUrls.ts';

const colours = ['#d7263d', '#f46a1f', '#0f9d58', '#0b8fa8', '#1f5fe0', '#5b35d5', '#b42a9c', '#25304a'];
const emblems = ['soccer-ball', 'trophy-cup', 'laurels-trophy', 'star-formation', 'soccer-kick', 'crown'];
const shapes = [
  roundedBox(14, 14, 228, 228, 54),
  oval(128, 128, 120),
  'M128 6L236 66V190L128 250L20 190V66Z',
];

/** "Hellas Liga" gives "HL", "Eliteserien" gives "ELI". */
function initials(name: string): string {
  const words = name.toUpperCase().match(/\p{L}+|\d+/gu) ?? [];
  return (words.length === 1 ? words[0]! : words.map((word) => word[0]).join('')).slice(0, 3);
}

/** A round medal in the metal and colours of a look. */
export function drawMedal(emblemName: string, look: Look): Drawing {
  const defs = new Defs();
  const shine = metal(defs, look.frame, [0, 0], [256, 256]);
  const rosette = star([128, 128], 124, 16, 0.88);
  return defs.finish(
    pictureSizes.badge,
    fill(rosette, shine),
    stroke(rosette, look.frame[0], 4),
    fill(oval(128, 128, 94), defs.radial([128, 100], 130, look.field.toReversed())),
    stroke(oval(128, 128, 94), look.frame[0], 4),
    emblem(emblemName, [128, 126], 132, look.ink),
  );
}

export const drawIconBadge = () => drawMedal('laurel-crown', looks.blackGold);
export const drawHeroBadge = () => drawMedal('winged-emblem', looks.violet);

export function drawLeagueBadge(league: string, name: string): Drawing {
  if (league === ICON_LEAGUE_ID) return drawIconBadge();
  const random = new Random(`league ${league}`);
  const [colour, shape] = [random.pick(colours), random.pick(shapes)];
  const defs = new Defs();
  return defs.finish(
    pictureSizes.badge,
    fill(shape, defs.linear([0, 0], [200, 220], [lighter(colour, 0.15), darker(colour, 0.4)])),
    defs.clip(shape, fill('M0 180Q128 146 256 172V256H0Z', '#ffffff'), stroke(shape, '#ffffff', 16)),
    stroke(shape, darker(colour, 0.55), 4),
    emblem(random.pick(emblems), [128, 94], 116, '#ffffff'),
    text(initials(name), [128, 218], { size: 50, fill: darker(colour, 0.45), font: 'poster', maxWidth: 92 }),
  );
}
