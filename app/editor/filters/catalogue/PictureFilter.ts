import type { Step } from './steps';

/** The user's settings in a filter's panel. */
export interface FilterConfiguration {
  amount?: number;
  color?: string;
}

export interface AmountRange {
  min: number;
  max: number;
  defaultValue: number;
  /** The slider shows the amount itself. Otherwise it shows a percentage, and the amount is an integer. */
  nonNormalizedValue?: boolean;
}

export interface PictureFilter {
  /** Unique within its group. */
  name: string;
  /** Gives its panel a slider. */
  amount?: AmountRange;
  /** Gives its panel a row of colours. */
  color?: { defaultValue: string; noEyedropper?: boolean };
  steps(configuration: FilterConfiguration): Step[];
}

export interface FilterGroup {
  name: string;
  filters: PictureFilter[];
}

export const hasSettings = ({ amount, color }: PictureFilter): boolean => !!(amount ?? color);

export const fixedFilter = (name: string, ...steps: Step[]): PictureFilter => ({ name, steps: () => steps });

export const NoneFilter = fixedFilter('None');

export const sliderFilter = (
  name: string,
  range: AmountRange,
  step: (amount: number) => Step,
): PictureFilter => ({
  name,
  amount: range,
  steps: ({ amount = range.defaultValue }) => [step(amount)],
});

export const percent = (min: number, max: number, defaultValue: number): AmountRange => ({
  min,
  max,
  defaultValue,
});

export const raw = (min: number, max: number, defaultValue: number): AmountRange => ({
  ...percent(min, max, defaultValue),
  nonNormalizedValue: true,
});

/** Returns a slider's limits, start and decimals, and a function from its position to the amount. */
export function sliderOf({ min, max, defaultValue, nonNormalizedValue }: AmountRange) {
  if (nonNormalizedValue) {
    return { min, max, start: defaultValue, decimals: max < 50 ? 1 : 0, amountAt: (at: number) => at };
  }
  return {
    min: 0,
    max: 100,
    start: Math.round(((defaultValue - min) / (max - min)) * 100),
    decimals: 0,
    amountAt: (at: number) => Math.round((at / 100) * (max - min) + min),
  };
}
