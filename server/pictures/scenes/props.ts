import type { Random } from '../../base/Random.ts';
import type { Look } from '../cards/looks.ts';
import { isLight } from '../drawing/colours.ts';
import { stop, type Defs } from '../drawing/Defs.ts';
import {
  around,
  box,
  fill,
  group,
  oval,
  place,
  polygon,
  repeat,
  type Drawing,
  type Point,
} from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import type { Size } from '../pictureUrls.ts';
import { darkLooks, paintStage, paintWall } from './backgrounds.ts';
import { lookOfCard } from './finishedCard.ts';
import type { SceneCard } from './Scene.ts';
import { paintStadium } from './stadium.ts';

/** The surface on which a scene is composed. */
export interface Canvas extends Size {
  defs: Defs;
  random: Random;
}

/** A dark look for the surroundings: the card's own if that is dark. */
export function moodFor({ random }: Canvas, card: SceneCard): Look {
  const look = lookOfCard(card);
  return isLight(look.ink) ? look : random.pick(darkLooks);
}

export function vignette({ defs, width, height }: Canvas, strength: number): string {
  const shade = defs.radial([width / 2, height / 2], height * 0.75, [
    stop('#000000', strength * 0.3),
    stop('#000000', strength * 0.45),
    stop('#000000', strength),
  ]);
  return fill(box(0, 0, width, height), shade);
}

export function backdrop(canvas: Canvas, look: Look): string {
  const { random } = canvas;
  const choice = random.next();
  if (choice < 0.4)
    return paintStadium(canvas, random.pick(['night', 'dusk'] as const)) + vignette(canvas, 0.45);
  if (choice < 0.65) return paintStage(canvas, look) + vignette(canvas, 0.3);
  return paintWall(canvas, look) + vignette(canvas, 0.8);
}

/** A card with a shadow, centred at the point. */
export function floating({ defs }: Canvas, card: Drawing, [x, y]: Point, width: number, tilt = 0): string {
  const height = (width * card.height) / card.width;
  return group(
    { transform: `rotate(${tilt} ${x} ${y})` },
    fill(oval(x, y + height * 0.06, width * 0.78, height * 0.72), defs.glow('#000000', 0.85)),
    place(card, [x - width / 2, y - height / 2], width),
  );
}

export function headline(
  { defs, width }: Canvas,
  words: string,
  y: number,
  size: number,
  look: Look,
): string {
  const style = { size, font: 'poster', maxWidth: width - 130 } as const;
  const shine = defs.down(y - size * 0.7, y, ['#ffffff', '#ffffff', look.accent]);
  return (
    text(words.toUpperCase(), [width / 2 + 3, y + 7], { ...style, fill: '#000000', opacity: 0.55 }) +
    text(words.toUpperCase(), [width / 2, y], { ...style, fill: shine })
  );
}

export const caption = (words: string, at: Point, colour = '#ffffff') =>
  text(words.toUpperCase(), at, { size: 32, fill: colour, font: 'plain', spacing: 0.28, maxWidth: 900 });

export function lightBurst({ defs, random }: Canvas, centre: Point, look: Look): string {
  const ray = (index: number) =>
    polygon([
      centre,
      around(centre, 900, index / 28),
      around(centre, 900, (index + 0.1 + random.next() * 0.5) / 28),
    ]);
  return fill(repeat(28, ray), defs.radial(centre, 760, [stop(look.accent, 0.9), stop(look.accent, 0)]));
}

/** `fall` moves every piece further down, for a video. */
export function confetti({ random, width, height }: Canvas, count: number, look: Look, fall = 0): string {
  return repeat(count, () => {
    const [x, size] = [random.int(0, width), random.int(8, 22)];
    const y = (random.int(0, height) + fall * size * 30) % height;
    const colour = random.pick([look.accent, look.frame[1], look.frame[2], '#ffffff']);
    return group(
      { transform: `translate(${x} ${y}) rotate(${random.int(0, 180) + fall * 400}) skewX(20)` },
      fill(box(0, 0, size, size / 2), colour, 0.9),
    );
  });
}
