import type { Size } from '../../core/geometry';

export interface ChartPoint {
  value: number;
  date: string;
}

export interface PlacedPoint extends ChartPoint {
  x: number;
  y: number;
}

/** The three values of the price axis, highest first: round numbers that enclose all prices. */
export function axisValues(values: readonly number[]): [number, number, number] {
  const lowest = Math.min(...values);
  const highest = Math.max(...values);
  // A constant price gets some space above and below.
  const spread = Math.max(highest - lowest || highest / 10, 20);
  const unit = 10 ** Math.floor(Math.log10(spread / 2));
  const bottom = Math.max(0, Math.floor((highest === lowest ? lowest - spread / 2 : lowest) / unit) * unit);
  const section = Math.max(1, Math.ceil((highest - bottom) / (highest === lowest ? 1 : 2) / unit)) * unit;
  return [bottom + 2 * section, bottom + section, bottom];
}

/** Scales the points to the plot. A single one is in the middle. */
export function placePoints(points: readonly ChartPoint[], { width, height }: Size): PlacedPoint[] {
  const [top, , bottom] = axisValues(points.map(({ value }) => value));
  return points.map((point, index) => ({
    ...point,
    x: points.length === 1 ? width / 2 : (index / (points.length - 1)) * width,
    y: ((top - point.value) / (top - bottom)) * height,
  }));
}

/** The points with a date label: at most four, evenly spaced from the first. */
export function labelledPoints<Point>(points: readonly Point[]): Point[] {
  const step = Math.ceil(points.length / 4);
  return points.filter((_, index) => index % step === 0);
}

/** The index of the point nearest to a finger at `x`, even outside the plot. */
export function nearestIndex(x: number, width: number, count: number): number {
  'worklet';
  return Math.round(Math.min(1, Math.max(0, x / width)) * (count - 1));
}
