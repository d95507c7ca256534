/*
 * Checks the game's pickers together with the store behind them, without drawing a wheel. Each
 * test opens a picker, reads it back with openPicker and confirms a row as the sheet would. The
 * open picker is shared module state, so a test has to read it after its own show call.
 */
import { expect, it, vi } from 'vitest';

import { logSortOrderChanged } from '../../core/analytics';
import { ProfilesViewMode, SortOrder } from '../../game/enums';
import * as pickers from './gamePickers';
import { confirmPicker, initialRow, openPicker, showThemedPicker } from './themedPicker';

// Replaces the analytics functions with mocks, so nothing is logged and the calls can be counted.
vi.mock('../../core/analytics');

/**
 * Hides the different value types of the pickers, so that one table can hold them all.
 */
type Show = (onPicked: (value: unknown) => void) => void;

/**
 * Equal texts with different ids: only the row or the id can tell these two apart.
 */
const events = [
  { id: '1', text: 'Cup' },
  { id: '2', text: 'Cup' },
];

// In each case, start is the text of the row the wheel opens on, and last is the value, not the
// text, that the final row hands back. The cases include current values that match no row: an
// unknown playstyle starts on the first row, and a ranking mode without a row starts on the
// all-time one.
it.each<[string, Show, { rows: number; first: string; start: string; last: unknown }]>([
  [
    'chemistry',
    (done) => pickers.showChemistryPicker('hunter', done),
    { rows: 20, first: 'Kovira', start: 'Hunter', last: 'shadow' },
  ],
  [
    'chemistry or none',
    (done) => pickers.showChemistryPicker(undefined, done, true),
    { rows: 21, first: 'Kovira', start: 'None', last: '' },
  ],
  [
    'events of one name',
    (done) => pickers.showEventPicker(events, undefined, done),
    { rows: 2, first: 'Cup', start: 'Cup', last: events[1] },
  ],
  [
    'formation',
    (done) => pickers.showFormationPicker('4-3-3', done),
    { rows: 30, first: '3-4-1-2', start: '4-3-3', last: '3-1-4-2' },
  ],
  [
    'playstyle',
    (done) => pickers.showPlaystylesPicker('unknown', done),
    { rows: 34, first: 'Incisive Pass', start: 'Incisive Pass', last: 'Quick Reflexes' },
  ],
  [
    'playstyle or none',
    (done) => pickers.showPlaystylesPicker(null, done, true),
    { rows: 35, first: 'Incisive Pass', start: 'None', last: '' },
  ],
  [
    'sort order',
    (done) => pickers.showSortOrderPicker(SortOrder.LowRating, done),
    { rows: 6, first: 'Popular first', start: 'Low rating first', last: SortOrder.Cheap },
  ],
  [
    'ranking',
    (done) => pickers.showUserOrderPicker(ProfilesViewMode.Summer, done),
    { rows: 5, first: 'Event Rank', start: 'All-Time Rank', last: ProfilesViewMode.AllTime },
  ],
])('picks %s', (_, show, expected) => {
  const picked: unknown[] = [];
  show((value) => picked.push(value));
  const picker = openPicker()!;
  const texts = picker.pickerData;
  confirmPicker(picker, texts.length - 1);
  // The first confirmation has closed the picker, so this one must be ignored. The checks below
  // rely on it: one picked value and no open picker.
  confirmPicker(picker, 0);
  expect({ rows: texts.length, first: texts[0], start: texts[initialRow(picker)], last: picked[0] }).toEqual(
    expected,
  );
  expect(picked).toHaveLength(1);
  expect(openPicker()).toBeUndefined();
});

it('starts on the current one of two events with the same name', () => {
  // The current event is an equal copy and not an element of the list, so it can only be found by
  // text and id.
  pickers.showEventPicker(events, { id: '2', text: 'Cup' }, () => {});
  expect(initialRow(openPicker()!)).toBe(1);
});

it('logs a sort order before the handler runs', () => {
  const onPicked = vi.fn();
  // The sort order case in the table above also confirms a row and calls this mock, which would
  // spoil the exact count below.
  vi.mocked(logSortOrderChanged).mockClear();
  pickers.showSortOrderPicker(undefined, onPicked);
  confirmPicker(openPicker()!, 0);
  expect(logSortOrderChanged).toHaveBeenCalledExactlyOnceWith(SortOrder.Popular);
  expect(logSortOrderChanged).toHaveBeenCalledBefore(onPicked);
  expect(pickers.titleForOrder(7)).toBeUndefined();
});

it('starts a plain wheel on a text, and returns the chosen text with its row', () => {
  const onPickerConfirm = vi.fn();
  const labels = { pickerTitleText: 'Foot', pickerConfirmBtnText: 'Yes', pickerCancelBtnText: 'No' };
  showThemedPicker({ ...labels, pickerData: ['Left', 'Right'], selectedValue: ['Right'], onPickerConfirm });
  // Right is the second text, so the wheel starts on row 1 and confirming without turning returns
  // that row.
  confirmPicker(openPicker()!, initialRow(openPicker()!));
  expect(onPickerConfirm).toHaveBeenCalledWith(['Right'], 1);
});
