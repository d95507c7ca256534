import { darker, mix } from '../drawing/colours.ts';
import { stop } from '../drawing/Defs.ts';
import { box, fill, group, oval, polygon, repeat, roundedBox, stroke } from '../drawing/svg.ts';
import type { Canvas } from './props.ts';

const moods = {
  night: { sky: ['#02050f', '#0b2148', '#2c5c96'], grass: '#1f7a3a', lamp: '#dcefff', gloom: 0.5 },
  dusk: { sky: ['#1d1140', '#a03a68', '#ffab63'], grass: '#2f7a36', lamp: '#ffeccb', gloom: 0.42 },
  day: { sky: ['#1f6fd0', '#74b6f0', '#e0f1ff'], grass: '#3fa244', lamp: '#ffffff', gloom: 0.12 },
};

export type Mood = keyof typeof moods;

const homeColours = ['#d9283c', '#2a62d9', '#f2b81e', '#18a06a', '#8447e0'];

/** The main stand, seen from the grass. */
export function paintStadium({ defs, random, width, height }: Canvas, mood: Mood): string {
  const { sky, grass, lamp, gloom } = moods[mood];
  const home = random.pick(homeColours);
  const horizon = height * 0.66;
  const middle = width / 2;
  /** The height of the stand at `x`. `tier` is 0 at the pitch and 1 under the roof. */
  const level = (x: number, tier: number) =>
    horizon - height * tier * (0.27 + 0.1 * ((x - middle) / middle) ** 2);
  const sweep = (tier: number) =>
    `M-20 ${level(-20, tier)}Q${middle} ${2 * level(middle, tier) - level(-20, tier)} ${width + 20} ${level(-20, tier)}`;

  const shirts = [home, home, darker(home, 0.4), '#e9e9f0', '#c99873', '#39415a'].map((colour) => ({
    colour,
    dots: '',
  }));
  for (let row = 0; row < 34; row++) {
    for (let x = 0; x < width; x += 10) {
      random.pick(shirts).dots +=
        `M${x + random.int(0, 5)} ${Math.round(level(x, row / 34)) + random.int(-2, 2)}v2`;
    }
  }
  const stand = group(
    { filter: defs.blur(1.7) },
    fill(`${sweep(1)}V${horizon}H-20Z`, '#0b0e17'),
    ...shirts.map(({ colour, dots }) => stroke(dots, mix(colour, '#0b0e17', gloom), 7)),
    stroke(sweep(0.46), '#0b0e17', 26) + stroke(sweep(0.46), home, 9),
    stroke(sweep(0.95), '#05070d', 60, 0.5) + stroke(sweep(1.07), '#111622', height * 0.045),
    repeat(12, (index) =>
      fill(box((index * width) / 12, horizon - 22, width / 12 - 3, 26), index % 3 ? home : '#e8ecf5'),
    ),
  );

  const stripe = (index: number) => {
    const [far, near] = [width * 0.06, width * 0.24];
    return polygon([
      [middle + index * far, horizon],
      [middle + (index + 1) * far, horizon],
      [middle + (index + 1) * near, height],
      [middle + index * near, height],
    ]);
  };
  const markings = `M0 ${horizon + 22}H${width}M${middle} ${horizon + 22}V${height}${oval(middle, height * 0.85, width * 0.36, height * 0.075)}`;
  const pitch =
    fill(box(0, horizon, width, height), grass) +
    fill(
      repeat(10, (index) => stripe(index * 2 - 10)),
      '#ffffff',
      0.07,
    ) +
    stroke(markings, '#ffffff', 5, 0.6) +
    fill(
      box(0, horizon, width, height),
      defs.down(horizon, height, [stop('#000000', gloom * 0.6), stop('#000000', 0), stop('#000000', gloom)]),
    );

  const floodlight = (index: number) => {
    const x = (width * (index + 0.5)) / 6;
    const y = level(x, 1.07);
    const beam = polygon([
      [x - 26, y],
      [x + 26, y],
      [x + (middle - x) * 0.6 + 170, height],
      [x + (middle - x) * 0.6 - 170, height],
    ]);
    return (
      fill(beam, defs.down(y, height * 0.9, [stop(lamp, gloom * 0.32), stop(lamp, 0)])) +
      fill(oval(x, y, 150, 110), defs.glow(lamp, gloom * 1.4)) +
      fill(roundedBox(x - 30, y - 7, 60, 14, 6), '#ffffff')
    );
  };
  return (
    fill(box(0, 0, width, horizon), defs.down(0, height * 0.42, sky)) + stand + pitch + repeat(6, floodlight)
  );
}
