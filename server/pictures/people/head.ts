/*
 * Draws the head without its hair: ears, skull, shading, beard, eyes, nose and mouth, as one
 * string of SVG markup. The helpers return parts in the head's coordinates, and `drawHead` stacks
 * them, since later parts cover earlier ones. Parts that come in pairs are drawn for the right
 * side and mirrored at x = 0. Shadows share one tone derived from the skin, and the light comes
 * from the upper left.
 */
import { darker, lighter, mix } from '../drawing/colours.ts';
import { stop, type Defs } from '../drawing/Defs.ts';
import { box, fill, group, mirrored, oval, stroke } from '../drawing/svg.ts';
import type { Person } from './Person.ts';

// The head is centred at x = 0. The crown is at y = 60, the chin at 326.

export const shadeOf = (skin: string) => mix(skin, '#3d120c', 0.5);

/**
 * Goes clockwise from the crown to the chin and back up. The left half has the right half's points
 * in reverse order with x negated, so `jaw - 16` returns as `16 - jaw`. A change to one half needs
 * the same change in the other, or the face becomes lopsided.
 */
function skull({ jaw, chin }: Person): string {
  const right = `C56 60 90 96 91 160C92 190 90 214 86 238Q83 262 ${jaw} 281Q${jaw - 16} 304 ${chin} 322Q${chin / 2} 327 0 327`;
  const left = `Q${-chin / 2} 327 ${-chin} 322Q${16 - jaw} 304 ${-jaw} 281Q-83 262 -86 238C-90 214 -92 190 -91 160C-90 96 -56 60 0 60`;
  return `M0 60${right}${left}Z`;
}

/**
 * The inner edge at x = 85 lies inside the skull, which is painted later and hides the seam.
 */
function ear({ skin }: Person): string {
  return (
    fill('M86 192C94 172 109 176 107 198C106 216 100 238 85 240Z', mix(skin, shadeOf(skin), 0.25)) +
    stroke('M93 196C97 186 103 190 101 202Q99 214 93 222', shadeOf(skin), 3, 0.6)
  );
}

function eye(defs: Defs, person: Person): string {
  const { eyeOpening: open, skin, browWeight: weight, browSlant: slant } = person;
  // The upper lid from the inner to the outer corner. It is used as the top of the white, as a
  // soft shadow on the eyeball and as the line of the lashes.
  const lid = `M-18 3C-12 ${-open} 9 ${-open - 1} 19 0`;
  const white = `${lid}C11 ${open * 0.75} -8 ${open * 0.8} -18 3Z`;
  // The slant moves only the inner end, and y grows downwards: a slant of 7 lowers that end by
  // 4.2, a slant of -1 raises it by 0.6. The tip at x = 29 stays in place.
  const brow = `M-24 ${-17 + slant * 0.6}L-22 ${-17 - weight + slant * 0.6}Q0 ${-24 - weight} 15 ${-22 - weight * 0.9}L29 -17L14 -22Q-2 -22 -24 ${-17 + slant * 0.6}Z`;
  return group(
    { transform: `translate(${person.eyeGap} 195)` },
    fill(oval(-3, -5, 34, 22), defs.glow(shadeOf(skin), 0.62)),
    defs.clip(
      white,
      fill(white, '#f3ece6'),
      fill(oval(0, -1.2, 8.4), person.eyes),
      stroke(oval(0, -1.2, 8.2), '#140b07', 1.2, 0.7),
      fill(oval(0, -1.2, 3.9), '#0c0705'),
      stroke(lid, '#2a130b', 8, 0.25),
    ),
    stroke(person.woman ? `${lid}l4 -3` : lid, '#21120c', person.woman ? 3.4 : 2.6),
    stroke(`M-14 ${-open + 1}Q2 ${-open - 7} 19 -6`, shadeOf(skin), 1.5, 0.6),
    stroke(`M-11 ${open + 1}Q3 ${open + 4} 15 ${open - 3}`, shadeOf(skin), 1.5, 0.3),
    fill(brow, darker(person.hair, 0.25)),
  );
}

function nose({ nose: wide, skin }: Person): string {
  const shade = shadeOf(skin);
  // The first shape shades the right side only, away from the light, so it must stay outside
  // `mirrored`.
  return [
    fill(
      `M8 190Q9 216 ${wide - 2} 234Q${wide + 4} 246 ${wide - 6} 249L6 244Q12 236 8 226Q4 208 8 190Z`,
      shade,
      0.34,
    ),
    fill(`M${-wide} 244Q-8 243 0 247Q8 243 ${wide} 244Q10 256 0 256Q-10 256 ${-wide} 244Z`, shade, 0.5),
    mirrored(
      0,
      stroke(`M${wide - 2} 232Q${wide + 4} 242 ${wide - 2} 247`, shade, 2, 0.6) +
        fill(oval(wide * 0.52, 246, 4.6, 2.2), darker(shade, 0.5), 0.85),
    ),
    stroke('M-2 204L-3 232', lighter(skin, 0.45), 5, 0.35),
  ].join('');
}

function mouth({ mouth: mood, mouthWidth, lips, skin, woman }: Person): string {
  const wide = mouthWidth + (mood === 'grin' ? 4 : 0);
  // The height of the corners. The middle of the lips is at 279, so a firm mouth is level and a
  // grin rises by 7.
  const corner = { firm: 279, smile: 275, grin: 272 }[mood];
  // Also tells whether the mouth is open, as 0 counts as false below.
  const parted = mood === 'grin' ? 11 : 0;
  const lip = mix(skin, '#a83a3c', woman ? 0.5 : 0.3);
  const upperEdge = `M${-wide} ${corner}Q-14 278 0 279Q14 278 ${wide} ${corner}`;
  // Continues `upperEdge` from the right corner back to the left one. A firm mouth with lips of 8
  // has a depth of 10, which puts the lowest point at about y = 290.
  const backAlong = (depth: number) =>
    `C${wide * 0.55} ${281 + depth * 1.3} ${-wide * 0.55} ${281 + depth * 1.3} ${-wide} ${corner}Z`;
  return [
    fill(oval(0, 288 + lips + parted, 17, 4.5), shadeOf(skin), 0.3),
    fill(upperEdge + backAlong(lips + parted + 2), lip),
    fill(
      `${upperEdge}Q16 ${277 - lips * 0.7} 7 ${277 - lips * 0.7}L0 ${279 - lips * 0.7}L-7 ${277 - lips * 0.7}Q-16 ${277 - lips * 0.7} ${-wide} ${corner}Z`,
      darker(lip, 0.18),
    ),
    parted
      ? fill(upperEdge + backAlong(parted), '#3a1210') + fill(upperEdge + backAlong(parted - 3), '#fbf7f0')
      : '',
    stroke(upperEdge, darker(lip, 0.6), 2.2),
    mood === 'firm'
      ? ''
      : mirrored(0, stroke(`M${wide - 4} 252Q${wide + 7} 262 ${wide + 6} 276`, shadeOf(skin), 2, 0.3)),
  ].join('');
}

function beard(defs: Defs, { beard: kind, mouthWidth, ...person }: Person): string {
  if (kind === 'none') return '';
  const hair = mix(person.hair, '#2a1408', 0.3);
  const wide = mouthWidth + 7;
  // A second contour inside the beard. With the even-odd rule it becomes a hole that leaves the
  // lips free.
  const bareLips = `M${-wide + 4} 279Q-20 266 0 268Q20 266 ${wide - 4} 279Q28 304 8 301L0 306L-8 301Q-28 304 ${-wide + 4} 279Z`;
  const lipLine = `Q22 253 0 257Q-22 253 ${-wide} 268`;
  // Both shapes reach below the chin, and the full one also past the cheeks. They depend on
  // `drawHead` clipping them to the skull.
  const outline =
    kind === 'goatee'
      ? `M${-wide} 268Q${-wide - 6} 300 -26 340H26Q${wide + 6} 300 ${wide} 268${lipLine}Z`
      : `M-100 196V340H100V196H83Q80 250 ${wide} 268${lipLine}Q-80 250 -83 196Z`;
  const density = kind === 'stubble' ? 0.3 : 0.92;
  return group(
    { fillRule: 'evenodd' },
    fill(outline + bareLips, defs.down(196, 300, [stop(hair, density * 0.55), stop(hair, density)])),
  );
}

export function drawHead(defs: Defs, person: Person): string {
  const { skin, jaw, chin } = person;
  const shade = shadeOf(skin);
  const outline = skull(person);
  const farSide = `M52 50Q80 120 72 170Q66 196 74 214Q72 236 ${jaw - 14} 258Q${jaw - 18} 292 ${chin - 10} 330H110V50Z`;
  // Dark at both edges and clear from 20% to 55% of the width, about x = -55 to 9.
  const roundness = defs.linear(
    [-92, 0],
    [92, 0],
    [stop(shade, 0.4), stop(shade, 0, 0.2), stop(shade, 0, 0.55), stop(shade, 0.36)],
  );
  // The glints in the eyes are added after the mirrored eyes. Inside `eye` they would be mirrored
  // too, but light from one side puts both of them 3 to the left of the centre.
  return [
    mirrored(0, ear(person)),
    fill(outline, skin),
    defs.clip(
      outline,
      fill(box(-100, 50, 200, 290), roundness),
      fill(farSide, shade, 0.22),
      fill(oval(-18, 136, 62, 40), defs.glow(lighter(skin, 0.5), 0.55)),
      fill(oval(-48, 226, 30, 20), defs.glow(lighter(skin, 0.45), 0.5)),
      mirrored(0, fill(oval(52, 240, 34, 24), defs.glow('#d0483a', person.woman ? 0.24 : 0.12))),
      beard(defs, person),
    ),
    stroke(outline, darker(shade, 0.2), 1.6, 0.55),
    mirrored(0, eye(defs, person)),
    fill(oval(-person.eyeGap - 3, 191.5, 1.9) + oval(person.eyeGap - 3, 191.5, 1.9), '#ffffff', 0.9),
    nose(person),
    mouth(person),
  ].join('');
}
