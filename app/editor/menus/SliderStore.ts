import { makeStore } from '../../core/stores/makeStore';

interface SliderSettings {
  label: string;
  min: number;
  max: number;
  step: number;
  value: number;
  /** Without it, the value is shown as a percentage of the range. */
  valueTextFnc?: (value: number) => string;
  /** Calls `onChange` only when the finger lifts, for changes that are too slow to follow it. */
  changeOnComplete?: boolean;
  onChange: (value: number) => void;
}

export class SliderStore {
  readonly settings: SliderSettings;
  value: number;

  constructor(settings: SliderSettings) {
    this.settings = settings;
    this.value = settings.value;
    makeStore(this, { settings: false });
  }

  get valueText(): string {
    const { min, max, valueTextFnc } = this.settings;
    return valueTextFnc?.(this.value) ?? String(Math.round((100 / (max - min)) * this.value));
  }

  setValue(value: number): void {
    if (value === this.value) return;
    this.value = value;
    this.settings.onChange(value);
  }
}
