/*
 * Composes five tall pictures from cards, portraits, stickers and panels. Each exported scene
 * takes a canvas and returns a list of drawing strings, in which later entries cover earlier ones.
 * The scenes therefore start with a background, mostly darken its lower part, and then add the
 * figures. Gradients, glows and clips come from the canvas's own `defs`, so a scene's strings
 * belong with the canvas it was given. Positions are in the units of the sheet, and several are
 * matched by hand to others nearby.
 */
import { Random } from '../../server/base/Random.ts';
import { looks } from '../../server/pictures/cards/looks.ts';
import { stop } from '../../server/pictures/drawing/Defs.ts';
import {
  box,
  fill,
  group,
  oval,
  place,
  polygon,
  repeat,
  roundedBox,
  stroke,
  type Point,
} from '../../server/pictures/drawing/svg.ts';
import { text } from '../../server/pictures/drawing/text.ts';
import { drawSticker } from '../../server/pictures/goods/stickers.ts';
import { drawAvatar } from '../../server/pictures/people/portraits.ts';
import { paintStage } from '../../server/pictures/scenes/backgrounds.ts';
import { drawFinishedCard, drawSquadCard } from '../../server/pictures/scenes/finishedCard.ts';
import { inventCard } from '../../server/pictures/scenes/inventCard.ts';
import { type Canvas, confetti, floating } from '../../server/pictures/scenes/props.ts';
import { paintStadium } from '../../server/pictures/scenes/stadium.ts';

// Everything important is between y 200 and 1320: short phones cut off the top, and texts cover the rest.
export const sheet = { width: 1080, height: 2160 };

const NIGHT = '#09090D';
const ACCENT = '#6C47FF';
const WHITE = '#FFFFFF';

const everything = box(0, 0, sheet.width, sheet.height);

/**
 * The name is also the seed, so a player has the same starting point in whichever scene he
 * appears. Season and image come after the spread because they must replace what inventCard chose.
 */
const player = (name: string, design: string, position?: string) => ({
  ...inventCard(new Random(name), name, position),
  season: '25',
  image: design,
});

const card = (name: string, design: string) => drawFinishedCard(player(name, design));

/**
 * The darkness covers the whole sheet: above `from` it keeps the dimness, and below `to` it is
 * solid. Where a background is shorter than the sheet, `to` must lie above its lower edge, as 1490
 * does for a height of 1500, or the edge would show.
 */
const nightfall = ({ defs }: Canvas, from: number, to: number, dimness = 0) =>
  fill(everything, defs.down(from, to, [stop(NIGHT, dimness), stop(NIGHT, 1)]));

const panel = (x: number, y: number, width: number, height: number, corner = 44) =>
  fill(roundedBox(x, y, width, height, corner), '#14141B', 0.92) +
  stroke(roundedBox(x, y, width, height, corner), WHITE, 2, 0.16);

export function editorScene(canvas: Canvas): string[] {
  // The frame is 616 by 830 around the point (540, 685), where the middle card is also placed with
  // a width of 610. Card and frame must move together.
  const corners: Point[] = [
    [232, 270],
    [848, 270],
    [848, 1100],
    [232, 1100],
  ];
  // The swatches are 102 apart from x 285. The third, ACCENT, lands at 285 + 2 * 102 = 489, where
  // the white ring is drawn, so reordering them changes which colour looks selected.
  const swatches = ['#F2C94C', '#FF5C7A', ACCENT, '#3AA0FF', '#2EE6A6', WHITE];
  return [
    paintStage({ ...canvas, height: 1500 }, looks.violet),
    nightfall(canvas, 1050, 1490),
    floating(canvas, card('Okembe', 'gold_rare'), [150, 760], 400, -16),
    floating(canvas, card('Lindqvar', 'aurora_gold_rare'), [930, 760], 400, 14),
    group(
      { transform: 'rotate(-4 540 690)' },
      floating(canvas, card('Valdorin', 'prism_gold_rare'), [540, 685], 610),
      stroke(polygon(corners), WHITE, 4),
      ...corners.map((corner) => fill(oval(...corner, 20), WHITE) + fill(oval(...corner, 9), ACCENT)),
    ),
    group({ transform: 'rotate(12 880 380)' }, place(drawSticker('fire'), [780, 270], 210)),
    panel(210, 1180, 660, 120, 60),
    ...swatches.map((colour, index) => fill(oval(285 + index * 102, 1240, 32), colour)),
    stroke(oval(489, 1240, 44), WHITE, 5),
  ];
}

export function squadScene(canvas: Canvas): string[] {
  const { defs } = canvas;
  // Turns shares of the pitch into points on the sheet, wider towards the bottom for perspective.
  // The top edge runs from x 110 to 970 at y 230, the bottom one from -100 to 1180 at y 1390,
  // beyond both sides of the sheet. Shares outside 0 to 1 are allowed and carry the grass past the
  // lines.
  const onPitch = (across: number, down: number): Point => [
    540 + (across - 0.5) * (860 + down * 420),
    230 + down * 1160,
  ];
  const area = (left: number, top: number, right: number, bottom: number) =>
    polygon([onPitch(left, top), onPitch(right, top), onPitch(right, bottom), onPitch(left, bottom)]);
  // The points are on the sheet, not shares of the pitch. The rows go from the attack down to the
  // goalkeeper, so where cards overlap, the nearer one is on top.
  const eleven: [name: string, position: string, design: string, at: Point][] = [
    ['Solmaro', 'LW', 'ember_gold_rare', [255, 370]],
    ['Brandvik', 'ST', 'icon_gold_rare', [540, 320]],
    ['Amadiou', 'RW', 'tots_gold_rare1', [825, 370]],
    ['Ferrazo', 'CM', 'gold_rare', [290, 650]],
    ['Nakamori', 'CAM', 'hero_gold_rare', [540, 600]],
    ['Haldane', 'CM', 'if_gold_rare', [790, 650]],
    ['Zoravic', 'LB', 'frost_gold_rare', [170, 925]],
    ['Adekoro', 'CB', 'gold_rare', [412, 930]],
    ['Wexford', 'CB', 'fut_champ', [668, 930]],
    ['Quintaro', 'RB', 'gold_rare', [910, 925]],
    ['Osmanel', 'GK', 'year_gold_rare', [540, 1175]],
  ];
  // The two halves share an edge at 0.45, which serves as the halfway line. All markings are
  // joined into one path, so the half-transparent stroke doesn't get brighter where lines meet.
  const markings =
    area(0, 0, 1, 0.45) + area(0, 0.45, 1, 1) + area(0.24, 0, 0.76, 0.13) + area(0.24, 0.8, 0.76, 1);
  return [
    fill(everything, defs.down(0, 500, ['#04140D', '#0A3320'])),
    fill(area(-0.4, -0.2, 1.4, 1.2), defs.radial([540, 700], 900, ['#23A058', '#11652F', '#04140D'])),
    fill(
      repeat(7, (index) => area(-0.4, (index - 1) / 5, 1.4, (index - 0.5) / 5)),
      '#000000',
      0.12,
    ),
    stroke(markings + oval(...onPitch(0.5, 0.45), 160, 120), WHITE, 4, 0.45),
    nightfall(canvas, 1080, 1500),
    ...eleven.map(([name, position, design, at]) =>
      floating(canvas, drawSquadCard(player(name, design, position)), at, 204),
    ),
  ];
}

export function playersScene(canvas: Canvas): string[] {
  const { defs } = canvas;
  // Twelve prices, 40 apart from x 480, end at x 920, and the last lies at y 1270 - 136 = 1134.
  // The white dot is fixed at that point, so it must be moved when the number of prices or the
  // last one changes.
  const prices = [20, 34, 26, 52, 44, 70, 58, 66, 96, 84, 118, 136];
  const curve = `M${prices.map((price, day) => `${480 + day * 40} ${1270 - price}`).join('L')}`;
  return [
    paintStage({ ...canvas, height: 1400 }, looks.sapphire),
    nightfall(canvas, 1000, 1390),
    floating(canvas, card('Maruvel', 'ember_gold_rare'), [235, 700], 430, -11),
    floating(canvas, card('Tessarin', 'icon_gold_rare'), [845, 700], 430, 11),
    floating(canvas, card('Kovalden', 'tots_gold_rare1'), [540, 600], 570),
    panel(110, 1090, 860, 220),
    text('248,500', [160, 1200], { size: 78, fill: WHITE, anchor: 0 }),
    fill(
      polygon([
        [162, 1260],
        [194, 1260],
        [178, 1232],
      ]),
      '#35D185',
    ),
    text('12.4%', [208, 1262], { size: 42, fill: '#35D185', font: 'plain', anchor: 0 }),
    fill(`${curve}V1290H480Z`, defs.down(1130, 1290, [stop('#35D185', 0.45), stop('#35D185', 0)])),
    stroke(curve, '#35D185', 7),
    fill(oval(920, 1134, 13), WHITE),
  ];
}

export function profileScene(canvas: Canvas): string[] {
  const { defs } = canvas;
  // The order matters: first a dark glow, 20 lower as a shadow, then the face cut to a circle, and
  // last the rim, which hides the cut. The rim may be a colour or a gradient, and its width
  // follows the radius: 15 for a radius of 240.
  const portrait = (name: string, [x, y]: Point, radius: number, rim: string) =>
    fill(oval(x, y + 20, radius * 1.7), defs.glow('#000000', 0.7)) +
    defs.clip(oval(x, y, radius), place(drawAvatar(name), [x - radius, y - radius], radius * 2)) +
    stroke(oval(x, y, radius), rim, radius / 16);
  const friends: [string, Point, number][] = [
    ['m4', [180, 470], 84],
    ['w9', [900, 420], 76],
    ['w2', [160, 800], 68],
    ['m21', [910, 770], 88],
  ];
  // Three panels of 240 with gaps of 30 run from x 150 to 930, which leaves equal margins. A
  // sticker of 190 needs an inset of 25 to be centred.
  const awards = (['medal', 'trophy', 'heart'] as const).map(
    (key, index) =>
      panel(150 + index * 270, 1030, 240, 240) + place(drawSticker(key), [175 + index * 270, 1055], 190),
  );
  return [
    paintStadium({ ...canvas, height: 1500 }, 'dusk'),
    nightfall(canvas, 700, 1490, 0.25),
    confetti({ ...canvas, height: 1000 }, 46, looks.blackGold),
    ...friends.map(([name, at, radius]) => portrait(name, at, radius, WHITE)),
    portrait('w14', [540, 680], 240, defs.down(440, 920, ['#FFF1B8', '#F2C94C', '#B9821F'])),
    place(drawSticker('crown'), [630, 770], 170),
    ...awards,
  ];
}

/** A wall of cards that fades into the dark, as the background of a form. */
export function signInScene(canvas: Canvas): string[] {
  // Twelve cards fill the wall's four columns and three rows, in reading order.
  const cast = [
    ['Okembe', 'gold_rare'],
    ['Valdorin', 'prism_gold_rare'],
    ['Kovalden', 'tots_gold_rare1'],
    ['Haldane', 'if_gold_rare'],
    ['Maruvel', 'ember_gold_rare'],
    ['Nakamori', 'hero_gold_rare'],
    ['Lindqvar', 'aurora_gold_rare'],
    ['Brandvik', 'icon_gold_rare'],
    ['Wexford', 'fut_champ'],
    ['Osmanel', 'year_gold_rare'],
    ['Ferrazo', 'volt_gold_rare'],
    ['Zoravic', 'frost_gold_rare'],
  ] as const;
  const wall = cast.map(([name, design], index) => {
    // Odd columns hang 150 lower. Index 5 is column 1 and row 1, so its card is at x 220 and y
    // 410. The wall starts left of the sheet and ends beyond its right side, which leaves some
    // room for the rotation.
    const [column, row] = [index % 4, Math.floor(index / 4)];
    return place(card(name, design), [column * 330 - 110, row * 450 - 190 + (column % 2) * 150], 330);
  });
  // The glow comes last, or the solid night below y 1150 would cover it. Its centre is under the
  // sheet, so only the upper part shows.
  return [
    fill(everything, '#160F38'),
    group({ transform: 'rotate(-12 540 500)' }, ...wall),
    fill(
      everything,
      canvas.defs.down(0, 1150, [
        stop('#120A33', 0.1, 0),
        stop('#150C3D', 0.62, 0.25),
        stop('#120B30', 0.9, 0.55),
        stop(NIGHT, 1, 1),
      ]),
    ),
    fill(oval(540, 2300, 1100, 700), canvas.defs.glow(ACCENT, 0.5)),
  ];
}
