import type { Drawing } from './svg.ts';

const steps = (count: number) => Array.from({ length: count }, (_, i) => i);

type Point = [across: number, along: number];

interface View {
  middle: number;
  top: number;
  bottom: number;
  farWidth: number;
  nearWidth: number;
}

/** A pitch of 68 by 105 metres, seen from above the nearer goal. */
export function pitch(
  { middle, top, bottom, farWidth, nearWidth }: View,
  grass: [string, string],
  chalk: string,
) {
  const place = ([across, along]: Point) => {
    const width = 1 / (1 / farWidth + (along / 105) * (1 / nearWidth - 1 / farWidth));
    const y = top + ((width - farWidth) / (nearWidth - farWidth)) * (bottom - top);
    return `${middle + (across / 68) * width} ${y}`;
  };
  const trace = (points: Point[]) => `M${points.map(place).join('L')}`;
  const area = (half: number, from: number, to: number) =>
    `${trace([
      [-half, from],
      [half, from],
      [half, to],
      [-half, to],
    ])}Z`;
  const arc = (along: number, from: number, to: number) =>
    trace(
      steps(61)
        .map((i) => ((from + ((to - from) * i) / 60) * Math.PI) / 180)
        .map((angle) => [9.15 * Math.cos(angle), along + 9.15 * Math.sin(angle)]),
    );
  const stripes = steps(12).map(
    (i) => `<path d="${area(34, i * 8.75, (i + 1) * 8.75)}" fill="${grass[i % 2]}"/>`,
  );
  const lines = [
    [area(34, 0, 52.5), area(34, 52.5, 105), arc(52.5, 0, 360)],
    [area(20.15, 0, 16.5), area(9.15, 0, 5.5), arc(11, 37, 143)],
    [area(20.15, 105, 88.5), area(9.15, 105, 99.5), arc(94, 217, 323)],
  ].flat();
  return `${stripes.join('')}<path d="${lines.join('')}" fill="none" stroke="${chalk}" stroke-width="4" stroke-linejoin="round"/>`;
}

/** The background of the editor's squads, in the app and in template previews. */
export const squadPitch: Drawing = {
  width: 900,
  height: 900,
  body: pitch(
    { middle: 450, top: 30, bottom: 870, farWidth: 620, nearWidth: 888 },
    ['#17683A', '#1C7743'],
    '#B4DCC2',
  ),
};
