/*
 * Puts hair, head and shirt together into finished portraits. `drawBust` makes the basic picture,
 * and the faces and avatars place it in a frame of their own with fading edges or a backdrop.
 * Since people are invented from their names, the same name and kit give the same portrait.
 */
import { Random } from '../../base/Random.ts';
import { darker, lighter } from '../drawing/colours.ts';
import { Defs, stop } from '../drawing/Defs.ts';
import { box, fill, group, oval, place, type Drawing } from '../drawing/svg.ts';
import { pictureSizes } from '../pictureUrls.ts';
import { drawHair } from './hair.ts';
import { drawHead } from './head.ts';
import { kits, type Kit } from './kits.ts';
import { inventPerson, type Person } from './Person.ts';
import { drawShirt } from './shirt.ts';

/** "m12" and "w12" are the twelfth man and the twelfth woman. */
export const personNamed = (name: string) => inventPerson(name, name.startsWith('w'));

/** The body continues below the edge of the picture. */
export function drawBust(person: Person, kit: Kit): Drawing {
  const defs = new Defs();
  const { back, front } = drawHair(defs, person);
  // Hair and head are widened together, so that they still fit each other. The shirt and neck keep
  // their width.
  const onNeck = (markup: string) =>
    group({ transform: `translate(0 6) scale(${person.breadth} 1)` }, markup);
  // The order is the depth: hair behind the shoulders, then neck and shirt, then the head, whose
  // chin covers the top of the neck.
  const body = onNeck(back) + drawShirt(defs, person, kit) + onNeck(drawHead(defs, person) + front);
  return defs.finish(pictureSizes.face, group({ transform: 'translate(256 0)' }, body));
}

/**
 * White in the mask keeps the picture and transparent hides it: full down to `from`, gone at `to`.
 */
function fadedBelow(defs: Defs, from: number, to: number, markup: string): string {
  return defs.mask(
    fill(box(0, 0, 644, to), defs.down(from, to, [stop('#ffffff', 1), stop('#ffffff', 0)])),
    markup,
  );
}

/** Fades out at the bottom, since on some cards the name covers the shirt. */
export function drawFace(person: Person, kit: Kit): Drawing {
  const defs = new Defs();
  return defs.finish(pictureSizes.face, fadedBelow(defs, 470, 510, drawBust(person, kit).body));
}

/** Covers a whole card. Larger than the plain face, with the head close to the frame. */
export function drawDynamicFace(person: Person, kit: Kit): Drawing {
  const defs = new Defs();
  const bust = group({ transform: 'rotate(3 370 560)' }, place(drawBust(person, kit), [106, 70], 520));
  // The sides fade too: in from x = 130 to about 177, and out from about 559 to 596.
  const insideFrame = defs.linear(
    [130, 0],
    [596, 0],
    [stop('#ffffff', 0), stop('#ffffff', 1, 0.1), stop('#ffffff', 1, 0.92), stop('#ffffff', 0)],
  );
  const trimmed = defs.mask(fill(box(0, 0, 644, 900), insideFrame), bust);
  return defs.finish(pictureSizes.dynamicFace, fadedBelow(defs, 520, 572, trimmed));
}

const backdrops = ['#ff7a59', '#ffc145', '#3ecf8e', '#2fb8e6', '#6c7bff', '#b06cff', '#ff6ca8', '#22c1b5'];

export function drawAvatar(name: string): Drawing {
  const random = new Random(`avatar ${name}`);
  const colour = random.pick(backdrops);
  const defs = new Defs();
  // The prefix "fan" gives avatars other features than the players of the same name. The mouth is
  // replaced so that they all look friendly.
  const person = {
    ...inventPerson(`fan ${name}`, name.startsWith('w')),
    mouth: random.pick(['smile', 'grin'] as const),
  };
  // The bust is 360 wide on a picture of 320, so 20 are cut off on either side.
  return defs.finish(
    pictureSizes.avatar,
    fill(box(0, 0, 320, 320), defs.linear([0, 0], [320, 320], [lighter(colour, 0.15), darker(colour, 0.35)])),
    fill(oval(160, 150, 122), '#ffffff', 0.16),
    place(drawBust(person, random.pick(kits)), [-20, 10], 360),
  );
}

export function drawManager(): Drawing {
  // Later properties win: the build of "m3" stays, while hair, beard, mouth and collar are fixed.
  const person: Person = {
    ...personNamed('m3'),
    hair: '#8b8d93',
    haircut: 'parting',
    beard: 'full',
    mouth: 'firm',
    collar: 'polo',
  };
  return drawFace(person, { main: '#1c2336', second: '#eef0f5', pattern: 'plain' });
}
