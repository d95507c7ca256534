import { observable, runInAction } from 'mobx';

export interface PickerOptions {
  pickerTitleText: string;
  pickerConfirmBtnText: string;
  pickerCancelBtnText: string;
  pickerData: readonly string[];
  /** The text of the initial row. If no row has it, the wheel starts at the first one. */
  selectedValue?: readonly [text: string | undefined];
  /** Takes precedence over `selectedValue`, which can't distinguish two rows with the same text. */
  selectedRow?: number;
  pickerTextEllipsisLen?: number;
  pickerRowHeight?: number;
  onPickerConfirm: (selected: [text: string], row: number) => void;
}

export interface OpenPicker extends PickerOptions {
  id: number;
}

const open = observable.box<OpenPicker | undefined>(undefined, { deep: false });
let nextId = 1;

export const openPicker = (): OpenPicker | undefined => open.get();

/** Opens the wheel that `PickerHost` renders. It replaces one that is open. */
export function showThemedPicker(options: PickerOptions): void {
  runInAction(() => open.set({ ...options, id: nextId++ }));
}

export function hideThemedPicker(): void {
  runInAction(() => open.set(undefined));
}

export function initialRow({ pickerData, selectedRow, selectedValue }: PickerOptions): number {
  return Math.max(0, selectedRow ?? pickerData.findIndex((text) => text === selectedValue?.[0]));
}

export function confirmPicker(picker: OpenPicker, row: number): void {
  // A second tap can arrive before the wheel has left the screen.
  if (open.get() !== picker) return;
  hideThemedPicker();
  const text = picker.pickerData[row];
  if (text !== undefined) picker.onPickerConfirm([text], row);
}
