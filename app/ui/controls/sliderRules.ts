export interface SliderScale {
  min: number;
  max: number;
  /** Without a step, any value can be chosen. */
  step?: number;
}

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/** Returns a value's position on the track, from 0 to 1. */
export const shareOf = (value: number, { min, max }: SliderScale): number =>
  max > min ? clamp((value - min) / (max - min), 0, 1) : 0;

/** Returns the thumb nearest to `value`. If both are in one place, it is the one that can move there. */
export function nearestThumb(values: readonly number[], value: number): number | undefined {
  const [low = 0, high] = values;
  if (high === undefined) return 0;
  if (low === high && value === low) return undefined;
  return value < (low + high) / 2 ? 0 : 1;
}

/** Returns the values after a thumb has moved: on a step, within the scale, and not past the other thumb. */
export function moveThumb<Values extends number[]>(
  values: Values,
  thumb: number,
  to: number,
  scale: SliderScale,
): Values {
  const { min, max, step } = scale;
  // Without rounding, three steps of 0.1 would give 0.30000000000000004.
  const stepped = step ? Number((min + Math.round((to - min) / step) * step).toFixed(10)) : to;
  const moved = clamp(stepped, values[thumb - 1] ?? min, values[thumb + 1] ?? max);
  return values.map((value, index) => (index === thumb ? moved : value)) as Values;
}
