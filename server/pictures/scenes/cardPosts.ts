/*
 * Composes the post that shows a single card, in one of several layouts. `composeCard` picks the
 * layout, settles the words and the look, and hands them over with the canvas. A layout returns
 * its layers from bottom to top, so the order of the array decides what covers what. Positions are
 * written for a canvas of 1080 by 1350, the size that `postSize` gives for a card.
 */
import type { Look } from '../cards/looks.ts';
import { darker } from '../drawing/colours.ts';
import { stop } from '../drawing/Defs.ts';
import { around, box, fill, group, line, place, polygon, repeat, stroke, times } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { paintWall } from './backgrounds.ts';
import { drawFinishedCard, portraitOf, statLabels } from './finishedCard.ts';
import { backdrop, caption, confetti, floating, headline, moodFor, vignette, type Canvas } from './props.ts';
import type { SceneCard, SceneOf } from './Scene.ts';
import { paintStadium } from './stadium.ts';

type Layout = (canvas: Canvas, card: SceneCard, words: string, look: Look) => string[];

/**
 * The angle 0 is listed twice, so the card stands upright more often than it leans to either side.
 */
const spotlight: Layout = (canvas, card, words, look) => [
  backdrop(canvas, look),
  canvas.random.chance(0.3) ? confetti(canvas, 50, look) : '',
  headline(canvas, words, 250, 132, look),
  floating(canvas, drawFinishedCard(card), [540, 750], 680, canvas.random.pick([-4, 0, 0, 4])),
];

const magazineCover: Layout = (canvas, card, words, look) => {
  const { defs, random } = canvas;
  const portrait = portraitOf(card);
  // The portrait partly covers the big name, and the slanted band then hides the portrait's lower
  // edge. Without a portrait the name simply stays uncovered.
  return [
    paintStadium(canvas, random.pick(['night', 'dusk', 'day'] as const)),
    fill(
      box(0, 0, 1080, 1350),
      defs.down(0, 1350, [stop(look.field[0], 0.5), stop(look.field[2], 0.3), stop(look.field[0], 0.8)]),
    ),
    text(card.name.toUpperCase(), [540, 330], { size: 280, fill: '#ffffff', maxWidth: 980 }),
    portrait ? place(portrait, [250, 270], 920) : '',
    fill('M0 1150L1080 1090V1350H0Z', look.field[0]),
    stroke('M0 1150L1080 1090', look.accent, 8),
    floating(canvas, drawFinishedCard(card), [244, 800], 430, -5),
    group({ transform: 'rotate(-3 540 1240)' }, headline(canvas, words, 1272, 104, look)),
  ];
};

const brightColours = ['#ffd21f', '#ff5a47', '#22d3a6', '#3aa9ff', '#ff7ac2', '#f1ede2'];

const nameWall: Layout = (canvas, card, words) => {
  const colour = canvas.random.pick(brightColours);
  // Derived from the background, so the text fits whichever colour was picked.
  const ink = darker(colour, 0.88);
  const name = `${card.name.toUpperCase()}  `.repeat(3);
  // Odd rows are shifted by 200 and fainter, so that the names don't line up in columns. Eight
  // rows reach down to 1460, past the lower edge, because the rotation would otherwise leave a
  // corner empty.
  const row = (index: number) =>
    text(name, [540 + (index % 2) * 200, index * 200 + 60], {
      size: 230,
      fill: ink,
      font: 'poster',
      opacity: index % 2 ? 0.08 : 0.16,
    });
  return [
    fill(box(0, 0, 1080, 1350), colour),
    group({ transform: 'rotate(-10 540 675)' }, repeat(8, row)),
    floating(canvas, drawFinishedCard(card), [540, 610], 700, 5),
    group(
      { transform: 'rotate(-4 540 1180)' },
      fill(box(-40, 1110, 1160, 140), ink),
      text(words.toUpperCase(), [540, 1214], { size: 96, fill: colour, font: 'poster', maxWidth: 920 }),
    ),
  ];
};

const scoutReport: Layout = (canvas, card, words, look) => {
  // Turns a stat into a point of the radar chart around 800, 720. A value of 50 lies 90 from the
  // centre and 100 lies 180 from it. The sixths match the six stats of a card.
  const corner = (index: number, value: number) => around([800, 720], value * 1.8, index / 6);
  // Four rings mark the values 25, 50, 75 and 100, and six spokes join the centre to the outer
  // corners.
  const web =
    repeat(4, (ring) => polygon(times(6, (index) => corner(index, 25 * (ring + 1))))) +
    repeat(6, (index) => line([corner(0, 0), corner(index, 100)]));
  const profile = polygon(card.stats.map((value, index) => corner(index, value)));
  const label = (name: string, index: number) => {
    // At 130 the labels stand 234 from the centre, clear of the outermost ring at 180.
    const [x, y] = corner(index, 130);
    return (
      text(String(card.stats[index]), [x, y + 4], { size: 46, fill: '#ffffff' }) +
      text(name, [x, y + 36], { size: 26, fill: look.accent, font: 'plain' })
    );
  };
  // The dark sheet and the vignette mute the wall before the thin white web is drawn on it.
  // `statLabels` must return the names in the order of `card.stats`, since both are matched by
  // index.
  return [
    paintWall(canvas, look),
    fill(box(0, 0, 1080, 1350), look.field[0], 0.72),
    vignette(canvas, 0.4),
    headline(canvas, words, 240, 120, look),
    floating(canvas, drawFinishedCard(card), [286, 730], 540),
    stroke(web, '#ffffff', 2, 0.3),
    fill(profile, look.accent, 0.4) + stroke(profile, look.accent, 6),
    ...statLabels(card).map(label),
    caption(`${card.name}  ·  ${card.position}  ·  ${card.rating}`, [540, 1220]),
  ];
};

/** Most posts show one card, so they come in several layouts. */
export function composeCard(canvas: Canvas, { card, headline: words }: SceneOf<'card'>): string[] {
  // The cover already contains the name, so its band needs another text.
  const layout = canvas.random.pick([
    spotlight,
    spotlight,
    words ? magazineCover : spotlight,
    nameWall,
    scoutReport,
  ]);
  // Without a headline the player's name becomes the text, and three of the five choices are then
  // the spotlight.
  return layout(canvas, card, words ?? card.name, moodFor(canvas, card));
}
